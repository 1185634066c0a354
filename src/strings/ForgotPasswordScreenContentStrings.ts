export const ForgotPasswordScreenContentStrings = {
  usernameLabel: 'Username',
  environmentLabel: 'Environment',
  environmentOptionsTitle: 'Select Environment',
  submitButtonLabel: 'Send Reset Link',
  ssoButtonLabel: 'Login with SSO',
} as const;
