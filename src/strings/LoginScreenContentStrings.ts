import { settings } from '#/settings';

export const LoginScreenContentStrings = {
  usernameLabel: 'Username or Email',
  passwordLabel: 'Password',
  environmentLabel: 'Environment',
  environmentOptionsTitle: 'Select Environment',
  submitButtonLabel: 'Log In',
  forgotPasswordButtonLabel: 'Forgot Password',
  termsOfServiceButtonLabel: 'Terms of Service',
  ssoButtonLabel: 'Login with SSO',
  needHelpLoggingInLabel: 'Need help logging in?',
  contactTavoLabel: 'Contact Tavo',
  tavoPhoneNumber: settings.supportPhone,
  tavoEmail: settings.supportEmail,
} as const;
