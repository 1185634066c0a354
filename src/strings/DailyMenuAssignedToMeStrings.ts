export const DailyMenuAssignedToMeStrings = {
  title: 'Assigned to Me',
  emptyText: 'No internal requests assigned to me.',
  actionTitle: 'Take Action',
  scheduleActionTitle: 'Schedule',
  rescheduleActionTitle: 'Reschedule',
  internalMaintenanceText: 'Internal Maintenance',
  submittedBy: 'Submitted by {0}',
  scheduledFor: 'Scheduled for {0}',
  submittedOn: 'Submitted on {0}',
  createdOn: 'Created on {0}',
} as const;
