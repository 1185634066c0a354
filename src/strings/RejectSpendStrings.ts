export const RejectSpendStrings = {
  title: 'Why are you denying spend?',
  description: 'Colleagues will be notified of denial, and reasons will be logged to the work order.',
  additionalFeedback: 'Additional Feedback',
  placeholder: 'Please tell us more about why you are denying this spend.',
  otherValidationError: 'You selected Other. Please provide additional feedback.',
  successMessage: 'You’ve denied spend on this quote',
  submitButtonLabel: 'Submit',
} as const;
