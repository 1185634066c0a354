export const PastDueVisitWorkOrdersString = {
  title: 'Past Due Visits',
  emptyPlaceHolder: 'No visits missing outcome details.',
  visitOutcome: 'No visit outcome logged.',
  contactVendor: 'Follow up with the vendor',
  updateStatus: 'Update Status',
  snoozeButton: 'Snooze',
} as const;
