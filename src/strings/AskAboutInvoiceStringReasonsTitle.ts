/** The app sends the chosen text with the note, as its category. */
export const AskAboutInvoiceStringReasonsTitle = {
  price: 'Price does not match quote',
  serviceApproval: 'Service was not approved',
  issueNotFixed: 'Issue is not resolved',
  higherPrice: 'Price is higher than expected',
  other: 'Other',
} as const;
