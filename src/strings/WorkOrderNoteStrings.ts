export const WorkOrderNoteStrings = {
  tavoTagLabel: 'Tavo',
  customerTagLabel: 'Customer',
  vendorTagLabel: 'Vendor',
} as const;
