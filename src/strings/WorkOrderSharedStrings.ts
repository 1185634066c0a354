export const WorkOrderSharedStrings = {
  holdReasonAdditionalVisitRequired: 'Additional visit required',
  holdReasonAwaitingParts: 'Awaiting parts',
  holdReasonAwaitingQuoteFromVendor: 'Awaiting quote',
  holdReasonAwaitingQuoteApprovalFromClient: 'Needs quote approval',
  errorTitle: 'Something went wrong',
  errorSubTitle:
    'There was a problem loading data. Please check your connection to the internet and try again.',
  errorRetryButtonText: 'Try again',
} as const;
