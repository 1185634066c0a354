export const SelectVendorScreenStrings = {
  title: 'Select Vendor',
  triageTitle: 'Suggest a Vendor',
} as const;
