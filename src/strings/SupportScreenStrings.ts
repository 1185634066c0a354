export const SupportScreenStrings = {
  title: 'Tavo Support',
  description: 'Use any of the following methods to get in touch with us.',
  chat: 'Chat with Tavo Support',
  email: 'Email Tavo Support',
  helpCenter: 'Visit the Tavo Help Center',
} as const;
