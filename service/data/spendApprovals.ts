import { globalId } from '../globalId';
import { type Membership, type Role, roles, type User } from './users';
import type { WorkOrder } from './workOrders';

/** The amount that the vendor may spend without asking again. */
export type SpendApproval = {
  id: string;
  approvedAmount: string;
  nteRaiseRequestApprovedBy: User | null;
  workOrder: WorkOrder;
};

/** The highest amount that these roles may approve. */
type Threshold = { id: string; threshold: string; roles: Role[] };

/** Lowest first. */
export const thresholds = (
  [
    ['1000.00', roles.manager],
    ['2000.00', roles.admin],
    ['10000.00', roles.director],
  ] as const
).map(
  ([threshold, role], index): Threshold => ({
    id: globalId('QuoteApprovalThreshold', index + 1),
    threshold,
    roles: [role],
  }),
);

/** Returns the highest amount that a member may approve. */
export const getLimit = (member: Membership): number =>
  Math.max(
    0,
    ...thresholds
      .filter((threshold) => threshold.roles.some((role) => member.roles.includes(role)))
      .map(({ threshold }) => Number(threshold)),
  );
