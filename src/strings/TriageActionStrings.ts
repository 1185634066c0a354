export const TriageActionStrings = {
  triageAction: 'Triage',
  otherAction: 'Other Actions',
  primaryAction: 'Submit to Vendor',
  secondaryAction: 'Assign to Staff Member',
  tertiaryAction: 'Reject Work Order',
  submitToMarkeplaceSuccess: 'Work order sent to vendor',
  editAction: 'Edit Work Order Details',
  cancelAction: 'Cancel Work Order',
} as const;
