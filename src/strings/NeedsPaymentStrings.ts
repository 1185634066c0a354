export const NeedsPaymentStrings = {
  title: 'Needs Payment',
  emptyState: 'No invoices need payment.',
  action: 'Action on Invoice',
  approvedBy: 'Approved by',
  paymentDue: 'Payment due {0}',
} as const;
