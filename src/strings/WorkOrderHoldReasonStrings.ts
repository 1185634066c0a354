import type { WorkOrderHoldReason } from '#/graphql/schema.generated';

export const WorkOrderHoldReasonStrings = {
  ADDITIONAL_VISIT_REQUIRED: 'Additional Visit Required',
  AWAITING_PARTS: 'Awaiting Parts',
  AWAITING_QUOTE_APPROVAL_FROM_CLIENT: 'Needs Quote Approval',
  AWAITING_QUOTE_FROM_VENDOR: 'Awaiting Quote',
  OTHER: 'Other',
} as const satisfies Record<WorkOrderHoldReason, string>;
