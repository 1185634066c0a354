export const EditFacilityAccessDetailsScreenStrings = {
  title: 'Edit Facility Access Details',
  helperText: 'How should the vendor enter the facility? e.g. parking, entrance location, door code',
  facilityAccessDetailsLabel: 'Facility Access Details',
  saveButtonLabel: 'Save',
  cancelButtonLabel: 'Cancel',
  successMessage: 'Work order successfully updated',
} as const;
