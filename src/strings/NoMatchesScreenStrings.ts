export const NoMatchesScreenStrings = {
  title: 'There are no other vendors available in your area',
  confirmLabel: 'I Understand',
} as const;
