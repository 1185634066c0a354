export const IncreaseSpendStrings = {
  title: 'Increase Spend',
  subtitle:
    'Change the approved spend for this work order. You can’t increase the spend beyond your approval limit.',
  approvalLimit: 'Approval Limit',
  none: 'None',
  approvedSpend: 'Approved Spend',
  approvedSpendHelper: 'Enter the increased spend amount.',
  notes: 'Notes',
  notesHelper: 'Describe why you are increasing the spend.',
  footer: 'What happens when the approved spend is increased? Visit Tavo’s guide to learn more.',
  footerLink: 'Learn More',
  submit: 'Submit',
  cancel: 'Cancel',
  success: 'Approved spend updated',
  error: 'Could not update approved spend',
  exceeding: {
    title: 'This Exceeds Your Approval Limit',
    subtitle:
      'The amount you’ve entered exceeds your approval limit. Contact an approver in your organization to increase the spend.',
    viewApprovers: 'View Approvers',
  },
  cannotDecrease: 'Please enter a value higher than the current approved spend.',
  notWithinLimit: 'Please enter a value within your approval limit.',
} as const;
