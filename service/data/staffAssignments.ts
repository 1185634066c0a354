import { daysAgo, getNow } from '../clock';
import { createId, globalId } from '../globalId';
import type { WorkOrderTeamMemberAssignmentOutcome } from '../schema.generated';
import { getFileUrl, getSampleKey } from '../storage';
import type { User } from './users';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** The assignment of a work order to a staff member, open or resolved. */
export type StaffAssignment = {
  id: string;
  assignedUser: User;
  outcome: WorkOrderTeamMemberAssignmentOutcome | null;
  resolvedAt: string | null;
  notes: string | null;
  /** Addresses of the photos. Those of sample files have no origin. */
  photos: string[];
  workOrder: WorkOrder;
};

export function createStaffAssignments(
  { key, age, status, details }: Source,
  workOrder: WorkOrder,
  findUser: (username: string) => User | null,
): StaffAssignment[] {
  const create = (assignedUser: User, index: number, result: Partial<StaffAssignment>): StaffAssignment => ({
    id: globalId('TeamMemberAssignment', key * 10 + index),
    assignedUser,
    outcome: null,
    resolvedAt: null,
    notes: null,
    photos: [],
    workOrder,
    ...result,
  });
  const triedBy = details.triedBy && findUser(details.triedBy);
  if (triedBy) {
    const notes =
      'Cleaned the gasket and tightened the hinge. It got better for a day, then it leaked again.';
    const photos = [getFileUrl(getSampleKey('door-seal.jpg'))];
    return [create(triedBy, 0, { outcome: 'UNRESOLVED', resolvedAt: daysAgo(age * 0.95), notes, photos })];
  }
  const outcome = workOrder.cancelledOn ? 'CANCELLED' : status === 'CLIENT_RESOLVED' ? 'COMPLETED' : null;
  const result: Partial<StaffAssignment> = { outcome, resolvedAt: outcome && daysAgo(age / 2) };
  return workOrder.assignedUsers.map((user, index) => create(user, index, result));
}

/** Resolves all open assignments of a work order. */
export function resolveOpenAssignments(
  { staffAssignments }: WorkOrder,
  outcome: WorkOrderTeamMemberAssignmentOutcome,
) {
  for (const assignment of staffAssignments) {
    if (!assignment.resolvedAt) Object.assign(assignment, { outcome, resolvedAt: getNow() });
  }
}

/**
 * Assigns the work to these users. Users who already have it keep their assignment, and all others lose
 * theirs.
 */
export function reassignStaff(workOrder: WorkOrder, users: User[]) {
  const open = workOrder.staffAssignments.filter(({ resolvedAt }) => !resolvedAt);
  for (const assignment of open) {
    if (users.includes(assignment.assignedUser)) continue;
    Object.assign(assignment, { outcome: 'REASSIGNED', resolvedAt: getNow() });
  }
  for (const assignedUser of users) {
    if (open.some((assignment) => assignment.assignedUser === assignedUser)) continue;
    workOrder.staffAssignments.push({
      id: createId('TeamMemberAssignment'),
      assignedUser,
      outcome: null,
      resolvedAt: null,
      notes: null,
      photos: [],
      workOrder,
    });
  }
  workOrder.assignedUsers = users;
}
