export const NewWorkOrderNoteStrings = {
  messagePlaceholder: 'Add a note...',
  submitButtonLabel: 'Send Note',
  cancelButtonLabel: 'Cancel',
} as const;
