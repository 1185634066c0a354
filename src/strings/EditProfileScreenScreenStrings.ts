export const EditProfileScreenScreenStrings = {
  navTitle: 'Edit Profile',
  save: 'Save',
  cancel: 'Cancel',
  firstName: 'First name *',
  lastName: 'Last name *',
  email: 'Email address *',
  phone: 'Phone *',
  invalidEmailErrorMessage: 'Email is invalid.',
  changePassword: 'Change password',
  username: 'Username',
} as const;
