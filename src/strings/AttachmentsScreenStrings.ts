export const AttachmentsScreenStrings = {
  title: 'Attachments',
  subTitle:
    'Do not attach invoices here. After the job is complete, an “Upload Invoice” button will be available.',
  listItemSubtitle: 'Uploaded by {0} on {1}',
  uploadAttachmentButtonLabel: 'Upload Attachment',
  uploadAttachmentAction: 'Upload an Attachment',
  uploadAttachmentDescription: 'Upload files to the work order for the vendor.',
  uploadAttachmentVendorWarning: 'Do not attach job invoices here',
  uploadAttachmentSuccess: 'Attachment uploaded.',
  uploadAttachmentFailed: 'Failed to upload attachment.',
  showAllLabel: 'View All ({0})',
  deleteAttachmentTitle: 'Delete this file?',
  deleteAttachmentDescription:
    'Deleting this file will remove it from the work order, and access to this item will be lost for everyone.',
  deleteAttachmentButton: 'Delete File',
  cancelDeleteButton: 'Cancel',
  deleteAttachmentSuccess: 'File deleted.',
  deleteAttachmentFailed: 'Failed to delete file.',
} as const;
