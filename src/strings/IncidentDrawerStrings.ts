export const IncidentDrawerStrings = {
  snooze: 'Snooze',
  snoozeLabel: 'Snooze for {0} hours',
  incidentSnoozedSnack: 'Alert notifications snoozed for {0} hour(s).',
  incidentSnoozeFailedSnack: 'Failed to snooze incident notifications.',
  takeActionLabel: 'Take Action',
  markAsResolvedLabel: 'Mark as Resolved',
  createWorkOrderLabel: 'Create Work Order',
  incidentNotificationsWillContinueSnack: 'Incident notifications will continue as is.',
} as const;
