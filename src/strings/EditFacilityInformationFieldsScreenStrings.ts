export const EditFacilityInformationFieldsScreenStrings = {
  title: 'Edit Facility Information',
  facilityAccessDetailsLabel: 'Facility Access Details',
  facilityAccessDetailsHelperText:
    'How should the vendor enter the facility? e.g., parking, entrance location, door code, etc.',
  saveButtonLabel: 'Save',
  cancelButtonLabel: 'Cancel',
  successMessage: 'Work order successfully updated',
  pointOfContactHelperText: 'Who can the vendor contact with questions about this work order?',
  pointOfContactLabel: 'Point of Contact',
  customContactLabel: 'Other / Add Contact',
  fullNameLabel: 'Full Name',
  phoneLabel: 'Phone',
} as const;
