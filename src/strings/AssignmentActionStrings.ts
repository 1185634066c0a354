export const AssignmentActionStrings = {
  assignmentAction: 'Take Action',
  scheduleAction: 'Schedule',
  cannotCompleteAction: 'Cannot Complete Job',
  changeRequestAction: 'Change Request Type',
} as const;
