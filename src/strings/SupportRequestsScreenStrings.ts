export const SupportRequestsScreenStrings = {
  title: 'Support Requests',
  emptyStateTitle: 'Request Support',
  emptyStateDescription: 'Need assistance? Create a request for support from the Tavo team.',
  createButtonLabel: 'Create Support Request',
} as const;
