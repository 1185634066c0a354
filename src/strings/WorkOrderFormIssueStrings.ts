export const WorkOrderFormIssueStrings = {
  title: 'Issue',
  issueLabel: 'Issue',
  issueSubtitle: 'What best describes the issue?',
  issueTitleLabel: 'Issue Title',
  issueTitleSubtitle: 'Add a descriptive title that captures the problem.',
  additionalInfoLabel: 'Additional Details',
  additionalInfoSubtitle:
    'Optional - Provide details about the issue you’re having to help diagnose the problem.',
  callbackLabel: 'Is this related to a previous issue?',
  callbackSubtitle:
    'Select yes if the same issue was worked on within the last 30 days, and the issue has re-occurred.',
} as const;
