export const NeedsQuoteApprovalStrings = {
  title: 'Needs Quote Approval',
  emptyText: 'No quotes need selection or approval.',
  actionTitle: 'Action on Quote',
  actionTitlePlural: 'Action on Quotes',
  approvedByTooltipText: 'Approved by',
  selectedByTooltipText: 'Selected by',
  quoteExpiry: 'Expires {0}',
  additionalDetails: {
    title: 'Work Order Details',
  },
} as const;
