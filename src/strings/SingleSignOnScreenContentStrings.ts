export const SingleSignOnScreenContentStrings = {
  usernameLabel: 'Username or Email',
  environmentLabel: 'Environment',
  environmentOptionsTitle: 'Select Environment',
  submitButtonLabel: 'Continue with SSO',
  goBackLabel: 'Login with Password',
} as const;
