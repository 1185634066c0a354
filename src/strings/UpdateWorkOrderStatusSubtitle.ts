/** Descriptions below the options of `UpdateWorkOrderStatusTitle`. */
export const UpdateWorkOrderStatusSubtitle = {
  escalateToTavo: 'Tavo will follow up and update the status accordingly.',
  awaitingQuote: 'Update status to Awaiting Quote.',
  awaitingParts: 'Update status to Awaiting Parts.',
  awaitingRescheduling: 'Update status to Awaiting Scheduling.',
  workOrderCompleted: 'No more work needs to be done.',
} as const;
