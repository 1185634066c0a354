export const ExpectedServiceTimelineFieldStrings = {
  asapOptionSubtext: 'Additional Fees May Apply',
  sameDayInvalidOptionSubtext: 'Option unavailable after 1pm and on holidays and weekends',
  defaultInvalidOptionSubtext: 'Option unavailable',
  defaultOptionSubtext: 'By {0}',
} as const;
