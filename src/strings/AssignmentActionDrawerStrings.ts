export const AssignmentActionDrawerStrings = {
  title: 'Take Action',
  completeWorkOrder: 'Complete Work Order',
  completeWorkOrderDescription: 'Use this option to mark the work order as finished and finalized.',
  finishJobLabel: 'Finish Job',
  finishJobDescription: 'The issue has been resolved and the work order is now complete.',
  cannotCompleteJobLabel: 'Cannot Complete Job',
  cannotCompleteJobDescription:
    'This issue hasn’t been resolved. Send the work order back to someone at your facility for review.',
  reassignStaffLabel: 'Reassign to different staff members',
  reassignStaffDescription: 'Select different staff members to resolve this work order internally.',
  submitToVendorLabel: 'Submit to vendor',
  submitToVendorDescription: 'Send this work order out to be resolved by a vendor.',
} as const;
