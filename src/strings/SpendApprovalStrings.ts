export const SpendApprovalStrings = {
  title: 'Quote Approval',
  approvedBy: 'Approved',
  selectedBy: 'Selected',
  rejectedBy: 'Denied',
  notSelected: 'Quote not selected',
  expired: 'Quote expired',
  awaitingApproval: 'Awaiting Approval',
  by: ' by {0} {1}',
} as const;
