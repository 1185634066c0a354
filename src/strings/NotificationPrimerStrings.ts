export const NotificationPrimerStrings = {
  title: 'Enable Push Notifications',
  description: 'Turn on notifications to stay up-to-date with your jobs.',
  allow: 'Allow Notifications',
  remindLater: 'Remind Me Later',
} as const;
