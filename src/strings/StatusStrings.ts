export const StatusStrings = {
  onHold: 'On Hold',
  cancelled: 'Cancelled',
  submittedSubtitle: 'Awaiting Scheduling',
  triageSubtitle: 'Needs Review',
  assignedSubtitle: 'Awaiting Completion',
  invoicedNeedApprove: 'Approval Required',
  invoicedNeedPay: 'Payment Required',
  paidSubtitle: 'Payment made',
} as const;
