export const ConfirmContactInfoScreenStrings = {
  title: 'Is this still your contact information?',
  description: 'Ensure your contact info is correct so that vendors and colleagues can reach you.',
  phoneLabel: 'Phone',
  emailLabel: 'Email',
  submitButtonLabel: 'Yes, That’s Correct',
  successMessage: 'Thanks! Contact info confirmed.',
} as const;
