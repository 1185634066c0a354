export const SupportRequestListItemStrings = {
  requestedOn: 'Requested on {0} at {1}',
  resolvedOn: 'Resolved on {0} at {1}',
} as const;
