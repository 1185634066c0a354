export const DailyMenuInternalRequestsFollowUpstrings = {
  title: 'Incomplete Tasks',
  emptyState: 'No incomplete internal requests',
  incompleteTasks: '{0} Incomplete Tasks',
  multipleAssignedUsers: 'Assigned To {0}',
  dismiss: {
    label: 'Dismiss',
    successMessage: 'The internal request has been dismissed',
    errorMessage: 'An unexpected error occurred',
  },
} as const;
