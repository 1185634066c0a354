export const ExceptionViewStrings = {
  errorTitle: 'Something went wrong',
  errorSubTitle:
    'There was a problem loading data. Please check your connection to the internet and try again.',
  errorRetryButtonText: 'Try again',
} as const;
