export const EditSchedulingTimelineScreenStrings = {
  title: 'Edit Scheduling Timeline',
  saveButtonLabel: 'Save',
  cancelButtonLabel: 'Cancel',
  successMessage: 'Work order successfully updated.',
} as const;
