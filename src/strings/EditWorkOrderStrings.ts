export const EditWorkOrderStrings = {
  title: 'Edit Work Order Details',
  photosLabel: 'Photos',
  saveButtonLabel: 'Save',
  successMessage: 'Work order updated successfully.',
} as const;
