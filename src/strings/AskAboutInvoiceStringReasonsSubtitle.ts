/** Texts that the chosen reason writes into the note. */
export const AskAboutInvoiceStringReasonsSubtitle = {
  price: 'The price is different than the quoted price. What caused the difference in price?',
  serviceApproval: 'I was not aware that this service was approved. Who approved this service request?',
  issueNotFixed:
    'The issue is not resolved. Can you come back to fix it? I can pay the invoice once it has been fixed.',
  higherPrice: 'The price is higher than I expected. Could you clarify the cost breakdown?',
  other: '',
} as const;
