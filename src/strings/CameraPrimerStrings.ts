export const CameraPrimerStrings = {
  title: 'Enable Camera Access',
  description: 'To scan equipment barcodes and add photos to work orders, camera access is required.',
  allow: 'Allow Camera Access',
  remindLater: 'Remind Me Later',
} as const;
