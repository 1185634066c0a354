export const ApproveQuoteModalStrings = {
  confirmButton: 'Confirm approval',
  title: 'Approve Quote',
  description: 'Authorize work on this job to begin',
  confirmApproveQuoteSuccessMessage: 'Quote successfully approved',
} as const;
