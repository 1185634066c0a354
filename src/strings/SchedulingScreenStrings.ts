export const SchedulingScreenStrings = {
  title: 'How soon are you looking for service?',
  nextButtonLabel: 'Next',
  subtitle: 'Indicate how soon you need this issue resolved.',
} as const;
