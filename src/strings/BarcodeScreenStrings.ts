export const BarcodeScreenStrings = {
  title: 'Facility QR Codes',
  subtitle: 'The QR code(s) associated with ',
  emptyState: 'No QR codes Attached',
  emptyStateSubtitle: 'Attach a QR code to your facility using the plus icon in the top right.',
  dateAdded: 'Added {0}',
} as const;
