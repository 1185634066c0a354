export const ReviewAnotherAcknowledgementScreenStrings = {
  unsatsifiedTitle:
    'Thank you for your feedback. We’ll share this with the vendor to help improve the service.',
  satisfiedTitle: 'Thank you for your feedback!',
  noVendorTitle: 'Oh no! We’ll reach out to the vendor and provide you with an update.',
  visitCompletedTitle: 'Thanks for the update!',
  pendingReviewsCount: '{0} more',
  pendingReviewsText: ' work order is awaiting your feedback.',
  pendingReviewsText_plural: ' work orders are awaiting your feedback.',
  noPendingReviewsText: 'You’re all caught up.',
  continueButtonLabel: 'Review Another',
  finishedButtonLabel: 'Got It',
  snoozeButtonLabel: 'Not Right Now',
} as const;
