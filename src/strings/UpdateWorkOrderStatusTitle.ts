export const UpdateWorkOrderStatusTitle = {
  escalateToTavo: 'Vendor did not show up. Escalate to Tavo.',
  awaitingQuote: 'Vendor is working on providing a quote.',
  awaitingParts: 'Parts needed to complete the repair.',
  awaitingRescheduling: 'Vendor will be returning for another visit.',
  workOrderCompleted: 'Completed & ready to be invoiced.',
  title: 'Update Status',
  updateStatusButtonLabel: 'Submit',
  successfulToast: 'Work order status updated.',
} as const;
