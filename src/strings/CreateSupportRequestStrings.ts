export const CreateSupportRequestStrings = {
  title: 'Request Support',
  description:
    'Use this form to flag this work order to Tavo. We encourage you to reach out to the vendor to discuss any issues before requesting support.',
  reasonSelectorPlaceholder: 'Reason for Support *',
  reasonSelectorHelperText: 'What problem are you having with this work order?',
  reasonSelectorTitle: 'Reason',
  otherPlaceholder: 'Other *',
  otherHelperText: 'Describe what went wrong.',
  additionalDetailsPlaceholder: 'Additional Details',
  additionalDetailsHelperText: 'Provide any additional details on how Tavo can support you.',
  submitButtonLabel: 'Submit Request',
  cancelButtonLabel: 'Cancel',
  successToast: 'Support requested',
} as const;
