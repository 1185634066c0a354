export const LoginScreenStrings = {
  audienceText: 'FOR RESTAURANTS',
  wrongAppPrompt: 'Are you a partner?',
  wrongAppButtonLabel: 'Download the service partner Tavo App',
  sessionEnded: 'Your session has ended. Please log in again.',
  wrongCredentialsError: 'Your username/email or password is not correct.',
  wrongAppLoginTitle: 'Are you a partner?',
  wrongAppLoginBody:
    'You’re currently trying to log in to our restaurant app. Download the Tavo Partner app from the {0} and try logging in again.',
  iosAppStore: 'App Store',
  googleAppStore: 'Google Play',
} as const;
