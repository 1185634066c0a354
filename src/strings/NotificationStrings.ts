export const NotificationStrings = {
  primerTitle: 'Enable Push Notifications',
  primerDescription: 'Turn on notifications to stay up-to-date with the latest activities.',
  primerActionLabel: 'Continue',
} as const;
