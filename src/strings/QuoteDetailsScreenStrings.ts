export const QuoteDetailsScreenStrings = {
  selectQuote: 'Select Quote',
  selectAndApprove: 'Select & Approve Quote',
  approveSpend: 'Approve Spend',
  denySpend: 'Deny Spend',
  inquireAboutQuote: 'Ask Vendor About Quote',
} as const;
