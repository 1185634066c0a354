export const CommonStrings = {
  cancel: 'Cancel',
} as const;
