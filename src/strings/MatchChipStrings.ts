export const MatchChipStrings = {
  deactivatedVendorLabel: 'Deactivated Vendor',
  pausedVendorLabel: 'Currently not accepting jobs',
  vendorInvitePendingLabel: 'Vendor invite pending',
  servicesMaintenancePlanLabel: 'Services my PMs',
  previouslyHiredLabel: 'Previously hired',
} as const;
