export const ExceptionViewStrings = {
  errorTitle: 'Something went wrong',
  errorSubTitle:
    'There was a problem loading data. Please check your connection to the internet and try again.',
  // The record was removed, or the user has lost access to it.
  missingSubTitle: "This doesn't exist, or you don't have access to it.",
  errorRetryButtonText: 'Try again',
} as const;
