export const QuoteListStrings = {
  approved: 'Spend Approved',
  selected: 'Needs Spend Approval',
  removed: 'Removed',
  rejected: 'Denied',
  notSelected: 'Not Selected',
  expired: 'Expired',
  expiryLabel: 'Expires {0}',
  cancelButton: 'Reject All Quotes',
} as const;
