export const ForgotPasswordScreenStrings = {
  confirmationToastText: 'Instructions to reset your password have been sent to your email.',
} as const;
