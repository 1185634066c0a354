import type { ClientWorkOrderStatus } from '#/graphql/schema.generated';

export const ClientWorkOrderStatusStrings = {
  TRIAGE: 'Under Review',
  ASSIGNED_TO_TEAM_MEMBER: 'Assigned',
  RESOLVED: 'Resolved',
  REJECTED: 'Rejected',
  CREATED: 'Awaiting Vendor Acceptance',
  SCHEDULED: 'Visit Scheduled',
  SCHEDULING: 'Awaiting Scheduling',
  COMPLETED: 'Awaiting Invoice',
  INVOICED: 'Needs Payment',
  PAID: 'Invoice Paid',
} as const satisfies Record<ClientWorkOrderStatus, string>;
