export const EditSelectedVendorScreenStrings = {
  title: 'Change Selected Vendor',
  saveButtonLabel: 'Save',
  successMessage: 'Work order successfully updated',
} as const;
