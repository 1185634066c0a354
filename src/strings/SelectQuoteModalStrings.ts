export const SelectQuoteModalStrings = {
  confirmButton: 'Select Quote',
  title: 'Select this quote?',
  description: 'Proceed with quote from {0}.',
  confirmApproveQuoteSuccessMessage: 'Quote successfully selected',
} as const;
