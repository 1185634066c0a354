export const ToastStrings = {
  dismissButtonLabel: 'DISMISS',
} as const;
