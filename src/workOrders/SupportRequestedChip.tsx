import { Chip } from '#/components/Chip';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { SupportRequestedChipStrings } from '#/strings/SupportRequestedChipStrings';

/** Says that the service's staff was asked for help. */
export const SupportRequestedChip = () => (
  <Chip icon={FlagPlain3} color="critical" label={SupportRequestedChipStrings.label} />
);
