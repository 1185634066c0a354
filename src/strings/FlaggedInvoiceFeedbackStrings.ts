export const FlaggedInvoiceFeedbackStrings = {
  title: 'Flagged Invoice Feedback',
  description:
    'We’re always looking for ways to improve your experience. Let us know why you did not find this feature helpful.',
  reasonLabel: 'Why did you not find the feature helpful?',
  reasonPlaceholder: 'How can we do better?',
  submitLabel: 'Submit Feedback',
} as const;
