export const PointOfContactFieldStrings = {
  pointOfContactLabel: 'Point of Contact',
  helperText: 'Who can the vendor contact with questions about this work order?',
  customContactLabel: 'Other / Add Contact',
  addContact: 'Add Contact',
  warning:
    'The point of contact will be sent an invite to create a Tavo account once work order is submitted.',
} as const;
