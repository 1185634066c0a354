export const DailyMenuNeedsTriageStrings = {
  title: 'Needs Triage',
  emptyText: 'No internal requests need to be triaged.',
  actionTitle: 'Triage',
  otherActionTitle: 'Other Actions',
  submittedBy: 'Submitted by {0}',
  submittedOn: 'Submitted on {0}',
  sendToLabel: 'Send to {0}',
  assignToLabel: 'Assign to {0}',
  moreActionTitle: 'Work Order Actions',
  editActionTitle: 'Edit Work Order',
  editActionDescription:
    'Edit the issue details, photos, expected service timeline, and facility information.',
  cancelActionTitle: 'Cancel Work Order',
  submissionDetails: 'Submission Details',
  submitActionTitle: 'Submit',
  changeRequestTypeActionTitle: 'Change Request Type',
} as const;
