export const EditPointOfContactScreenStrings = {
  title: 'Edit Point of Contact',
  helperText: 'Who can the vendor contact with questions about this work order?',
  saveButtonLabel: 'Save',
  cancelButtonLabel: 'Cancel',
  pointOfContactLabel: 'Point of Contact',
  customContactLabel: 'Other / Add Contact',
  fullNameLabel: 'Full Name',
  phoneLabel: 'Phone',
  invitePointOfContactLabel: 'Invite Point of Contact',
  invitePointOfContactDescription:
    'The point of contact can respond to notes and keep up-to-date with work orders.',
} as const;
