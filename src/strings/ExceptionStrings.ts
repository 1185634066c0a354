export const ExceptionStrings = {
  genericErrorTitle: 'Error',
  genericActionError:
    'There was a problem loading data. Please check your connection to the internet and try again.',
} as const;
