export const CalendarStrings = {
  emptyDayText: 'No events scheduled for this day',
  daysShortName: {
    sunday: 'Sun',
    monday: 'Mon',
    tuesday: 'Tue',
    wednesday: 'Wed',
    thursday: 'Thu',
    friday: 'Fri',
    saturday: 'Sat',
  },
} as const;
