export const ChangePasswordScreenStrings = {
  navTitle: 'Change Password',
  oldPasswordTitle: 'Old password',
  newPasswordTitle: 'New password',
  confirmPasswordTitle: 'Confirm password',
  saveButton: 'Save',
  changePasswordSucceededMessage: 'Your password was successfully updated.',
  passwordsDoNotMatchErrorMessage: 'Passwords do not match.',
} as const;
