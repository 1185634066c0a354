export const CameraRollScreenStrings = {
  title: 'Photo Library',
  selectButtonLabel: 'Select',
  selectMultipleButtonLabel: 'Select ({0})',
  noPermissionTitle: 'Permission Not Granted',
  noPermissionDescription: 'To upload photos to Tavo, grant access to your photo library in device settings.',
  grantPermissionButtonLabel: 'Update Permissions',
  limitedPermissionTitle: 'Limited Photo Access',
  limitedPermissionDescription:
    'To view all of your photos, grant access to your entire photos library in device settings.',
  loadErrorTitle: 'Error Loading Photos',
  loadErrorDescription: 'There was an error loading photos from your photo library.',
  loadErrorRetryButtonLabel: 'Try Again',
  imageProcessingError: 'There was an error accessing the photos you selected.',
} as const;
