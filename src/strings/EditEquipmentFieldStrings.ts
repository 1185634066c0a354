export const EditEquipmentFieldStrings = {
  equipmentLabel: 'Equipment',
  warrantyLabel: 'Is is under warranty?',
  warrantyHelperText:
    'Please note that the warranty may be voided if you choose to dispatch a vendor for this issue instead of contacting the manufacturer directly.',
  saveButtonLabel: 'Save',
  cancelButtonLabel: 'Cancel',
  title: 'Edit Equipment',
  successMessage: 'Work order successfully updated',
} as const;
