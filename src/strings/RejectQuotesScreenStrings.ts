export const RejectQuotesScreenStrings = {
  title: 'Reject all quotes?',
  helperText:
    'Once rejected, the vendor will be notified that the quote were rejected. Tavo will source a new quote for this work order.',
  reasonLabel: 'Reason *',
  submitButtonLabel: 'Reject All Quotes',
  cancelButtonLabel: 'Cancel',
  successMessage: 'All quotes rejected.',
} as const;
