export const ExceptionViewStrings = {
  errorTitle: 'Something went wrong',
  errorSubTitle:
    'There was a problem loading data. Please check your connection to the internet and try again.',
  // It was removed, or the user's rights were.
  missingSubTitle: 'This is no longer there, or you may no longer see it.',
  errorRetryButtonText: 'Try again',
} as const;
