export const DuplicateWorkOrderStrings = {
  cardTitle: 'Duplicate Work Order?',
  cardDescription:
    'We’ve detected similar open work orders. Review them to avoid reporting the same issue twice.',
  cardButtonLabel: 'View Work Orders',
  screenTitle: 'Duplicate Work Order?',
  screenDescription: 'Discard the work order if it’s the same as any of the open work orders below.',
  continueButton: 'Continue Editing',
  discardButton: 'Discard Work Order',
  discardedToast: 'Work order has been discarded.',
  unknownSubmitter: 'Unknown',
  unknownDate: 'unknown date',
} as const;
