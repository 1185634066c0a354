export const WorkOrderNotesScreenStrings = {
  title: 'Notes',
  helperText: 'Vendors and team members assigned to this work order will be notified when you add a note.',
  newNoteSuccessMessage: 'Note posted and notifications sent.',
  emptyStateTitle: 'No notes posted yet',
  errorToast: 'Please provide additional information.',
  emptyStateDescription: 'Leave a note to communicate any work order updates to the vendor.',
} as const;
