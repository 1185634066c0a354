import type { ComponentProps } from 'react';
import { Chip } from '#/components/Chip';
import { PhoneActionsRefresh } from '#/components/icons/PhoneActionsRefresh';
import { CallbackChipStrings } from '#/strings/CallbackChipStrings';

type Props = Pick<ComponentProps<typeof Chip>, 'color'> & { variant?: 'outlined' | 'filled' };

/** Marks a callback: a work order for a problem that has come back after a repair. */
export const CallbackChip = ({ variant = 'outlined', color }: Props) => (
  <Chip icon={PhoneActionsRefresh} label={CallbackChipStrings.callback} variant={variant} color={color} />
);
