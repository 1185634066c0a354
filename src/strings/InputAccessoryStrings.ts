export const InputAccessoryStrings = {
  doneButtonLabel: 'Done',
} as const;
