export const VisitReviewScreenStrings = {
  description: 'Was your service request completed by the vendor? *',
  workOrdersubtitle: 'Work order',
  notCompletedDescription: 'Why was the service request not completed? *',
} as const;
