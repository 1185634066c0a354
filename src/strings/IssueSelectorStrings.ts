export const IssueSelectorStrings = {
  issueSelectorLabel: 'Select Issue',
  issueSelectorSubtitle: 'What best describes the issue?',
  cantFindIssue: 'Can’t find the issue? Select “Other / Not Found” from the list.',
  searchPlaceholder: 'Search to filter...',
  close: 'Close',
} as const;
