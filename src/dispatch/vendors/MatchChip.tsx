import { Chip } from '#/components/Chip';
import { VendorStatus } from '#/graphql/schema.generated';
import { MatchChipStrings } from '#/strings/MatchChipStrings';
import type { VendorMatch } from './vendorSelection';

const statusLabels = new Map<VendorStatus | undefined, string>([
  [VendorStatus.Deactivated, MatchChipStrings.deactivatedVendorLabel],
  [VendorStatus.Paused, MatchChipStrings.pausedVendorLabel],
  [VendorStatus.PendingInviteAccepted, MatchChipStrings.vendorInvitePendingLabel],
]);

/** Returns the most important fact about a vendor: why it can't work, or how the organization knows it. */
export function getMatchLabel({ vendor, isMpProvider, isNewToFacility }: VendorMatch): string | undefined {
  const ofStatus = statusLabels.get(vendor.profile?.status);
  if (ofStatus) return ofStatus;
  if (isMpProvider) return MatchChipStrings.servicesMaintenancePlanLabel;
  return isNewToFacility ? undefined : MatchChipStrings.previouslyHiredLabel;
}

export function MatchChip({ match }: { match: VendorMatch }) {
  const label = getMatchLabel(match);
  return label ? <Chip label={label} color="subdued" variant="filledOutlined" /> : null;
}
