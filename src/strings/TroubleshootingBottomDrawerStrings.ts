export const TroubleshootingBottomDrawerStrings = {
  title: 'Issue Fixed?',
  description: 'If the issue is fixed, the work order request will be discarded.',
  okButton: 'Yes, Issue Fixed',
  cancelButton: 'No, Go Back',
} as const;
