export const DailyMenuEscalationsStrings = {
  title: 'Support Requests',
  emptyState: 'No support requests.',
  resolvedEscalation: 'Resolved Support Request',
  unresolvedEscalation: 'Support Requested',
  escalationResolved: 'Support request resolved.',
  resolutionNotes: 'Resolution Notes: {0}',
  escalatedToTavo: 'Support requested.',
  reason: 'Reason: {0}',
  contentSubtitle: '{0} {1}',
  dismiss: {
    label: 'Dismiss',
    successMessage: 'Resolved support request dismissed.',
    errorMessage: 'An unexpected error occurred',
  },
} as const;
