export const DailyMenuNeedsInvoiceApprovalStrings = {
  title: 'Needs Invoice Approval',
  emptyState: 'No invoices need approval.',
  action: 'Action on Invoice',
  paymentDue: 'Payment due {0}',
} as const;
