export const ExpectedServiceTimelineStrings = {
  expectedServiceTimeAsapTitle: 'As soon as possible',
  expectedServiceTimeSameDayTitle: 'Same day service',
  expectedServiceTimeNextDayTitle: 'Service by the end of the next business day',
  expectedServiceTimeNextSevenDaysTitle: 'Service within 7 days',
  expectedServiceTimeFlexibleTitle: 'Flexible service timeline',
  expectedServiceTimeAsapDescription: 'Additional fees may apply',
  expectedFirstVisitArrivalTimestamp: 'Arrive by {0}',
} as const;
