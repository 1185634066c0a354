export const UnsatisfiedWithQuoteButtonStrings = {
  label: 'Not Satisfied with Quote(s)',
} as const;
