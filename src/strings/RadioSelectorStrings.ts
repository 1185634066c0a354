export const RadioSelectorStrings = {
  yesLabel: 'Yes',
  noLabel: 'No',
} as const;
