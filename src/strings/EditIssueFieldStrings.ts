export const EditIssueFieldStrings = {
  title: 'Edit Issue',
  categoryLabel: 'Category',
  issueLabel: 'Issue',
  issueHelperText: 'What best describes the issue?',
  issueTitleLabel: 'Issue Title',
  issueTitleHelperText: 'Add a descriptive title that captures the problem.',
  additionalDetailsLabel: 'Additional Details',
  additionalDetailsHelperText:
    'Optional - Provide details about the issue you’re having to help diagnose the problem.',
  successMessage: 'Work order successfully updated',
  saveButtonLabel: 'Save',
  cancelButtonLabel: 'Cancel',
} as const;
