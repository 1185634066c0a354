export const ApproveSpendModalStrings = {
  confirmButton: 'Approve Spend',
  title: 'Approve spend on this quote?',
  description: 'Provide your approval for spend on this quote from {0}.',
  confirmApproveQuoteSuccessMessage: 'Quote spend successfully approved',
} as const;
