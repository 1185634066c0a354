export const EquipmentOCRStrings = {
  loadingText: 'Tavo AI retrieving model and serial number',
  modelNumber: 'Model Number',
  serialNumber: 'Serial Number',
  imageUnclear: 'Image Unclear',
  title: 'Tavo AI',
  apply: 'Apply',
  noDataTitle: 'Photo not clear',
  noData: 'Take a clear photo for Tavo AI to retrieve the model and serial number for you.',
} as const;
