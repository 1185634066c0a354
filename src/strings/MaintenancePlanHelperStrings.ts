export const MaintenancePlanHelperStrings = {
  serviceFrequency: 'Every {0}',
  serviceFrequencyPlural: 'Every {0} {1}',
  day: 'day',
  days: 'days',
  week: 'week',
  weeks: 'weeks',
  month: 'month',
  months: 'months',
} as const;
