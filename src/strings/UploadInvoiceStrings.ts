export const UploadInvoiceStrings = {
  uploadInvoice: 'Upload Invoice',
  unresolvableValdiationError: 'Job number on invoice refers to a different job. Please review.',
  overrideWOCodeErrorTitle: 'Unable to Verify',
  overrideWOCodeErrorSubtitle:
    'We were not able to verify that the job number in the invoice matches {0}. Please confirm that the invoice you are attaching belongs to this invoice.',
  overrideWOCodeErrorOk: 'Confirm Upload',
  overrideWOCodeErrorCancel: 'Cancel',
  removeInvoice: 'Remove Invoice',
  success: 'Invoice uploaded.',
} as const;
