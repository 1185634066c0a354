import { Chip } from '#/components/Chip';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { SupportRequestedChipStrings } from '#/strings/SupportRequestedChipStrings';

/** Shows that somebody has requested support for the work order. */
export const SupportRequestedChip = () => (
  <Chip icon={FlagPlain3} color="critical" label={SupportRequestedChipStrings.label} />
);
