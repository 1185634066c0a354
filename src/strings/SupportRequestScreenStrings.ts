export const SupportRequestScreenStrings = {
  title: 'Support Request',
  requestedByLabel: 'Requested by {0}',
  timestampLabel: '{0} at {1}',
  resolvedLabel: 'Resolved',
  resolvedOn: 'Resolved on {0} at {1}',
} as const;
