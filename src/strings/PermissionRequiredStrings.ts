export const PermissionRequiredStrings = {
  cameraAccessRequired: 'Camera Access Required',
  libraryAccessRequired: 'Photo Library Access Required',
  fallbackTitle: 'Access Required',
  cameraBody: 'Enable access so you can start taking photos for work orders and scanning barcodes.',
  libraryBody: 'Enable access so you can upload photos from your library.',
  fallbackBody: 'Enable access to continue.',
  ok: 'OK',
  enableAccess: 'Enable Access',
} as const;
