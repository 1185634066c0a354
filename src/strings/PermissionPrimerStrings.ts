export const PermissionPrimerStrings = {
  continue: 'Continue',
} as const;
