export const MaintenancePlanRequestScreenStrings = {
  title: 'Maintenance Plan Details',
  contactNameLabel: 'Contact Name *',
  emailLabel: 'Email *',
  emailHelperText: 'A Tavo expert will reach out to you upon submission.',
  maintenanceCategory: 'Maintenance Category *',
  additionalDetailLabel: 'Additional Details',
  approvedByLabel: 'Approved By',
  approvedByHelperText: 'Did this request require approval? If so, who by?',
  invoiceLabel:
    'Upload previous invoices for the services above to help Tavo find you a better deal. (Optional)',
  uploadedDate: 'Uploaded {0}',
  submitButtonLabel: 'Submit Request',
  successMessage: 'Request submitted. We’ll reach out to discuss next steps.',
  uploadInvoiceButtonLabel: 'Upload Invoice',
} as const;
