import type { ComponentProps } from 'react';
import { CardButton } from '#/components/CardButton';
import { CheckCircle } from '#/components/icons/CheckCircle';
import { RadioButtonUnchecked } from '#/components/icons/RadioButtonUnchecked';
import { useTheme } from '#/theme/ThemeProvider';

type Props = Omit<ComponentProps<typeof CardButton>, 'role' | 'aria-checked' | 'style'> & {
  selected: boolean;
};

/** One of several cards that can be chosen between. */
export function ChoiceCard({ selected, ...card }: Props) {
  const { border } = useTheme().palette;
  return (
    <CardButton
      {...card}
      role="radio"
      aria-checked={selected}
      style={
        // The content stays where it is when the border grows.
        selected
          ? { borderWidth: 2, padding: 14, borderColor: border.interactive }
          : { borderWidth: 1, padding: 15, borderColor: border.subdued }
      }
    />
  );
}

/** Stands before the card's title. */
export const ChoiceMark = ({ selected }: { selected: boolean }) =>
  selected ? (
    <CheckCircle size={24} color="interactive" />
  ) : (
    <RadioButtonUnchecked size={24} color="subdued" />
  );
