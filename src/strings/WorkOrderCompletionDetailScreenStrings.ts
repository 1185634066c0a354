export const WorkOrderCompletionDetailScreenStrings = {
  detailScreenTitle: 'Completion Details',
  visitDate: 'Visit Date',
  alreadyRecievedInvoice: 'Have you already received an invoice for this work order?',
  submitInvoiceWarning:
    'Please note that you can only submit one invoice per work order. To submit an additional invoice for this service request, create a new work order with the same details and vendor.',
  updateStatus: 'Update Status',
} as const;
