export const BarcodeConfirmationScreenStrings = {
  title: 'Add Facility QR Code',
  subtitle: 'Scan one or more QR codes to add them to your facility for easy work order creation.',
  emptyState: 'Tavo QR Code',
  emptyStateSubtitle: 'Attach a QR code to your facility using the plus icon in the top right.',
  confirm: 'Save to Facility',
  barCodeInvalid: 'This barcode is invalid.',
  barcodeInUse: 'This barcode is already in use.',
  barcodeNotForTavo: 'Please scan a Tavo QR code.',
  barcodeFailedToScan: 'Failed to scan barcode. Please try again.',
  barcodeTitleLabel: 'Tavo QR Code',
  barcodeAdded: 'QR code added to facility.',
} as const;
