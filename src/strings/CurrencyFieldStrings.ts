export const CurrencyFieldStrings = {
  nonNumericError: 'Must be a number',
  negativeNumber: 'Must be a postive number',
  lowerBoundError: 'Input amount is less than the allowed lower limit',
  upperBoundError: 'Input amount is more than the allowed upper limit',
} as const;
