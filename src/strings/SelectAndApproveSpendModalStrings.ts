export const SelectAndApproveSpendModalStrings = {
  confirmButton: 'Select & Approve',
  title: 'Select this quote and approve spend?',
  description: 'Proceed with quote from {0} and approve spend.',
  confirmApproveQuoteSuccessMessage: 'Quote selected & spend approved',
} as const;
