import { getTime } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import {
  ActivityFeedEntryEntryType,
  type WorkOrderTeamMemberAssignmentOutcome,
} from '#/graphql/schema.generated';
import type { Once } from '#/screen/useChange';
import { Facility_Assignment_GetAssignmentsDocument as GetAssignments } from '../staff/assignStaff.generated';
import { Facility_ResolveAssignment_GetFeedDocument as GetFeed } from './resolveAssignment.generated';

/** For how an assignment ended, which nobody but its own user tells. */
export const resolvedOnce = (
  workOrderId: string,
  assignmentId: string,
  outcome: WorkOrderTeamMemberAssignmentOutcome,
): Once => ({
  async isThere(ask) {
    const { workOrder } = await ask(GetAssignments, { workOrderId });
    const assignment = workOrder?.teamMemberAssignments.find(({ id }) => id === assignmentId);
    return assignment?.outcome === outcome;
  },
});

/** For a rejection: a colleague's has a reason of its own. */
export const rejectedOnce = (workOrderId: string, userId: string | undefined): Once => ({
  async isThere(ask, since) {
    const { activityFeed } = await ask(GetFeed, { workOrderId });
    const isRejected = getNodesFromConnection(activityFeed)?.some(
      ({ entryType, createdAt, triggeredBy }) =>
        entryType === ActivityFeedEntryEntryType.EntryTypeWorkOrderClientRejected &&
        triggeredBy?.id === userId &&
        getTime(createdAt) >= since.getTime(),
    );
    return Boolean(isRejected);
  },
});
