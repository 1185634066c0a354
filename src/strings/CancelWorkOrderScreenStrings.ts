import { WorkOrderCancellationReason } from '#/graphql/schema.generated';

export const CancelWorkOrderScreenStrings = {
  title: 'Cancel Work Order',
  description:
    'Indicate why this work order is being cancelled so the requester understands why it will not be addressed.',
  dropdownLabel: 'Cancellation Reason *',
  selectorTitle: 'Select Cancel Reason',
  additionalDetailsPlaceholder: 'Reason *',
  cancelButtonLabel: 'Cancel Work Order',
  nevermindButtonLabel: 'Nevermind',
  workOrderCancelledSuccessToast: 'Work Order {0} cancelled.',
  [WorkOrderCancellationReason.IssueResolved]: 'Issue was resolved',
  [WorkOrderCancellationReason.Duplicate]: 'Duplicate work order',
  [WorkOrderCancellationReason.SubmittedByMistake]: 'Submitted by mistake',
  [WorkOrderCancellationReason.IssueNotHandledByTavo]: 'Issue not handled by Tavo',
  [WorkOrderCancellationReason.IssueWithQuote]: 'Do not wish to proceed with quote',
  [WorkOrderCancellationReason.HandledByMaintenancePlan]: 'Covered by an existing maintenance plan',
  [WorkOrderCancellationReason.VendorReassigned]: 'Vendor was reassigned',
  [WorkOrderCancellationReason.Other]: 'Other',
} as const;
