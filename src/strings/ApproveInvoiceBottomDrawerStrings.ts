export const ApproveInvoiceBottomDrawerStrings = {
  title: 'Confirm Invoice Approval',
  title_plural: 'Confirm Invoice Approvals',
  description: 'Your approval will be noted on this invoice.',
  description_plural: 'Your approval will be noted on these invoices.',
  confirmButton: 'Confirm Approval',
  confirmButton_plural: 'Confirm Approvals',
  cancelButton: 'Cancel',
  invoice: 'Invoice',
  invoice_plural: 'Invoices',
  invoiceApproveSuccessMessage: '{0} successfully approved.',
} as const;
