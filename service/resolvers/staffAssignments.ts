import { GraphQLError } from 'graphql';
import { getLocalDay, getNow } from '../clock';
import type { Context } from '../context';
import { startActivity } from '../data/activities';
import { addFeedEntry } from '../data/feedEntries';
import { closeInternalRequest, type InternalRequest } from '../data/internalRequests';
import { reassignStaff, resolveOpenAssignments, type StaffAssignment } from '../data/staffAssignments';
import { getName } from '../data/users';
import type { WorkOrder } from '../data/workOrders';
import { createId } from '../globalId';
import { canInOrganization } from '../permissions';
import type {
  Resolvers,
  UploadedPhotoInput,
  WorkOrderTeamMemberAssignmentOutcome,
} from '../schema.generated';
import { findStaff } from './organizations';
import { findChangeable } from './workOrderChanges';
import { getWorkOrdersOf } from './workOrders';

export const mayComplete = ({ assignedUser, resolvedAt }: StaffAssignment, { user }: Context): boolean =>
  !resolvedAt && assignedUser === user;

export const mayReassign = ({ resolvedAt, workOrder }: StaffAssignment, { user }: Context): boolean =>
  !resolvedAt && canInOrganization(user, workOrder.facility.clientOrganization, 'CLIENT_INTERNAL_ASSIGNMENT');

/** Returns the assignment. Refuses unless `isAllowed` accepts it for this user. */
function findAssignment(id: string, isAllowed: typeof mayComplete, context: Context): StaffAssignment {
  const assignment = getWorkOrdersOf(context)
    .flatMap(({ staffAssignments }) => staffAssignments)
    .find((candidate) => candidate.id === id);
  if (assignment && isAllowed(assignment, context)) return assignment;
  throw new GraphQLError("You can't do that with this assignment.");
}

const findRequest = (workOrder: WorkOrder, { records }: Context): InternalRequest | undefined =>
  records.internalRequests.find((request) => request.workOrder === workOrder);

type Report = { notes?: string | null; photos?: UploadedPhotoInput[] | null };

/** Resolves an assignment with the report of the staff member. All others who had the same work lose it. */
function report(assignment: StaffAssignment, outcome: WorkOrderTeamMemberAssignmentOutcome, result: Report) {
  const photos = result.photos?.map(({ url }) => url) ?? [];
  Object.assign(assignment, { outcome, resolvedAt: getNow(), notes: result.notes ?? null, photos });
  for (const other of assignment.workOrder.staffAssignments) {
    if (!other.resolvedAt) Object.assign(other, { outcome: 'REASSIGNED', resolvedAt: getNow() });
  }
}

function resolve(assignment: StaffAssignment, result: Report, context: Context) {
  const { workOrder } = assignment;
  const { user, records } = context;
  report(assignment, 'COMPLETED', result);
  workOrder.status = 'CLIENT_RESOLVED';
  startActivity(records, workOrder, null);
  addFeedEntry(records, workOrder, 'TEAM_MEMBER_ASSIGNMENT_MARKED_AS_COMPLETED', {
    user,
    parameters: { notes: result.notes },
    defaultMessage: `${getName(user)} resolved the issue.`,
  });
  return { workOrder, assignment };
}

/** Adds the current assignees to the activity feed. */
export function announce(workOrder: WorkOrder, isNew: boolean, { records, user }: Context) {
  for (const { firstName, lastName } of workOrder.assignedUsers) {
    addFeedEntry(
      records,
      workOrder,
      isNew ? 'WORK_ORDER_ASSIGNED_TO_TEAM_MEMBER' : 'WORK_ORDER_REASSIGNED_TO_TEAM_MEMBER',
      {
        user,
        parameters: {
          assignee_first_name: firstName,
          assignee_last_name: lastName,
          facility_name: workOrder.facility.name,
        },
        defaultMessage: `Work order was ${isNew ? 'assigned' : 'reassigned'} to ${firstName} ${lastName}.`,
      },
    );
  }
}

export const staffAssignmentResolvers: Resolvers = {
  Mutation: {
    completeWorkOrderTeamMemberAssignment(_, { input }, context) {
      const assignment = findAssignment(input.assignmentId, mayComplete, context);
      const request = findRequest(assignment.workOrder, context);
      const payload = resolve(assignment, input, context);
      if (request) closeInternalRequest(request, 'COMPLETED', context.user);
      return payload;
    },
    completeInternalRequestTeamMemberAssignment(_, { input }, context) {
      const assignment = findAssignment(input.assignmentId, mayComplete, context);
      const request = findRequest(assignment.workOrder, context);
      if (!request) throw new GraphQLError('This work order has no request to complete.');

      const { duration = null, cost, photos, completionDate } = input;
      const payload = resolve(assignment, { notes: input.additionalNotes, photos }, context);
      closeInternalRequest(request, 'COMPLETED', context.user);
      const isToday = completionDate === getLocalDay(assignment.workOrder.facility.timezone, 0);
      if (completionDate && !isToday) request.closedAt = `${completionDate}T12:00:00.000Z`;
      request.completion = {
        id: createId('InternalRequestCompletion'),
        duration,
        cost: cost?.toFixed(2) ?? null,
        additionalNotes: input.additionalNotes ?? null,
        incompleteTaskNotes: input.incompleteTaskNotes ?? null,
        photos: (photos ?? []).map(({ url }) => ({ id: createId('CompletionPhoto'), photo: url })),
      };
      for (const task of request.tasks) task.checked = input.checkedTaskListItems?.includes(task.id) ?? false;
      return payload;
    },
    markWorkOrderTeamMemberAssignmentAsUnresolved(_, { input }, context) {
      const assignment = findAssignment(input.assignmentId, mayComplete, context);
      const { workOrder, assignedUser } = assignment;
      const { records, user } = context;
      report(assignment, 'UNRESOLVED', input);
      // The work order returns to triage, where the next person may choose a vendor instead of the staff.
      Object.assign(workOrder, { status: 'CLIENT_TRIAGE', assignedUsers: [] });
      records.internalRequests = records.internalRequests.filter(
        (request) => request.workOrder !== workOrder,
      );
      addFeedEntry(records, workOrder, 'TEAM_MEMBER_ASSIGNMENT_MARKED_AS_UNRESOLVED', {
        user,
        parameters: {
          assignee_first_name: assignedUser.firstName,
          assignee_last_name: assignedUser.lastName,
          notes: input.notes,
        },
        defaultMessage: `${getName(user)} could not resolve the issue.`,
      });
      return { workOrder, assignment };
    },
    rejectClientWorkOrder(_, { input: { workOrderId, reason } }, context) {
      const workOrder = findChangeable(workOrderId, 'ASSIGN_TO_TEAM_MEMBER', context);
      const { records, user } = context;
      const request = findRequest(workOrder, context);
      if (request) closeInternalRequest(request, 'CANCELLED', user);
      resolveOpenAssignments(workOrder, 'CANCELLED');
      workOrder.status = 'CLIENT_REJECTED';
      startActivity(records, workOrder, null);
      addFeedEntry(records, workOrder, 'ENTRY_TYPE_WORK_ORDER_CLIENT_REJECTED', {
        user,
        parameters: { reason },
        defaultMessage: `${getName(user)} rejected the work order.`,
      });
      return { workOrder };
    },
    assignWorkOrderToTeamMember(_, { input: { workOrderId, assignedUserId } }, context) {
      const workOrder = findChangeable(workOrderId, 'ASSIGN_TO_TEAM_MEMBER', context);
      reassignStaff(workOrder, findStaff([assignedUserId], workOrder.facility.clientOrganization, context));
      workOrder.status = 'CLIENT_ASSIGNED';
      announce(workOrder, true, context);
      return { workOrder };
    },
    reassignWorkOrderToTeamMember(_, { input: { assignmentId, assignedUserId } }, context) {
      const { workOrder, assignedUser } = findAssignment(assignmentId, mayReassign, context);
      const [member] = findStaff([assignedUserId], workOrder.facility.clientOrganization, context);
      const others = workOrder.assignedUsers.filter((user) => user !== assignedUser && user !== member);
      reassignStaff(workOrder, [...others, member!]);
      announce(workOrder, false, context);
      const newAssignment = workOrder.staffAssignments.findLast(
        (assignment) => assignment.assignedUser === member,
      );
      return { newAssignment };
    },
  },
};
