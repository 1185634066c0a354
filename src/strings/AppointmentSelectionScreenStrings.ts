export const AppointmentSelectionScreenStrings = {
  scheduleHere: 'Schedule Here',
  next: 'Next',
  scheduleLabel: 'Schedule',
  rescheduleLabel: 'Reschedule',
} as const;
