export const PhotoLibraryPrimerStrings = {
  title: 'Enable Photo Library Access',
  description: 'To upload photos or videos to work orders, photo library access is required.',
  allow: 'Allow Library Access',
  remindLater: 'Remind Me Later',
} as const;
