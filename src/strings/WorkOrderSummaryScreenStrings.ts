export const WorkOrderSummaryScreenStrings = {
  errorTitle: 'Something went wrong',
  errorMessage:
    'There was a problem loading data. Please check your connection to the internet and try again.',
  workOrderRejectedMessage: 'Work order rejected',
  workOrderCompletedMessage: 'Work order completed',
  workOrderCannotBeCompleted: 'Work order mark as unresolved',
  change: 'Change',
  submit: 'Submit to Tavo',
  assign: 'Assign to Staff Member',
  request: 'Submit for Review',
  editTitle: 'Edit each part of your request',
  facilityOption: 'Facility',
  titleOption: 'Title',
  detailsOption: 'Details',
  equipmentOption: 'Equipment',
} as const;
