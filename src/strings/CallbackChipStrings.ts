export const CallbackChipStrings = {
  callback: 'Callback',
} as const;
