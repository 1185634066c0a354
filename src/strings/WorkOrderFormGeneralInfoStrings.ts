export const WorkOrderFormGeneralInfoStrings = {
  title: 'General Information',
  barcodeLabel: 'Tavo QR Code',
  barcodeFieldHelperText: 'If the equipment has a Tavo QR code, scan it to auto-fill work order details.',
  barcodeNotRecognizedTitle: 'Invalid Barcode',
  barcodeNotRecognizedDescription:
    'This barcode cannot be recognized. Please check that it is a Tavo barcode and that it is not damaged.',
  facilityLabel: 'Facility',
  serviceCategoryLabel: 'Category',
  equipmentLabel: 'Equipment',
  warrantyLabel: 'Is it under warranty?',
  warrantySubtitle:
    'Please note that the warranty may be voided if you choose to dispatch a vendor for this issue instead of contacting the manufacturer directly.',
  warrantyUpdateWarningLabel:
    'Your team has indicated this equipment could be under warranty in the last 6 months. Please verify the warranty status.',
  capexLabel: 'What type of expense is this request?',
  capexSubtitle: 'Please select either capital expense (CAPEX) or operational expense (OPEX).',
  expenseTypeTrueLabel: 'CAPEX',
  expenseTypeFalseLabel: 'OPEX',
} as const;
