export const ClientInvoiceListScreenStrings = {
  payInvoiceButtonText: 'Pay {0}',
  disputeInvoiceButtonText: 'Dispute Invoice',
  askAboutInvoice: 'Ask Vendor About Invoice',
  disputedInvoiceButtonText: 'Disputed on {0}',
  approveInvoiceButtonText: 'Approve {0}',
  invoiceSingular: 'Invoice',
  invoicePlural: 'Invoices',
  you: 'You',
  approvedInfo: 'approved this.',
  noResultsTitle: 'No Invoices Found',
} as const;
