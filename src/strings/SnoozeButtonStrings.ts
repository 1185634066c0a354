export const SnoozeButtonStrings = {
  label: 'Snooze',
  title: 'Snooze Duration',
  options: {
    OneDay: 'Snooze for 1 day.',
    OneWeek: 'Snooze for 1 week.',
    OneMonth: 'Snooze for 1 month.',
  },
  successMessage: {
    OneDay: 'Snoozed for 1 day.',
    OneWeek: 'Snoozed for 1 week.',
    OneMonth: 'Snoozed for 1 month.',
  },
} as const;
