export const EditEquipmentStrings = {
  editButtonText: 'EDIT',
  editEquipmentScreenTitle: 'Edit Equipment',
  screenTitle: 'Edit Equipment',
  saveChangesButton: 'Save Changes',
  cancelButtonText: 'Cancel',
  successMsg: 'Your changes have been saved.',
} as const;
