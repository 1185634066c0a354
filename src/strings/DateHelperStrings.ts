export const DateHelperStrings = {
  scheduleDateFormat: 'Arriving between {0} and {1} on {2}',
  overnightScheduleDateFormat: 'Arriving between {0} and {1}',
  timeWindowFormat: '{0} to {1}',
} as const;
