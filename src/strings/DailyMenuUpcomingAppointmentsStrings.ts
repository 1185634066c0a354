export const DailyMenuUpcomingAppointmentsStrings = {
  title: 'Upcoming Visits',
  emptyState: 'No upcoming visits.',
} as const;
