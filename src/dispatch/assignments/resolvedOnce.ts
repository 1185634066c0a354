import type { WorkOrderTeamMemberAssignmentOutcome } from '#/graphql/schema.generated';
import type { Once } from '#/screen/changeRequests';
import { Facility_Assignment_GetAssignmentsDocument as GetAssignments } from '../staff/assignStaff.generated';

/** Reports once how an assignment ended. Only the assigned user can do that, so no colleague can be first. */
export const resolvedOnce = (
  workOrderId: string,
  assignmentId: string,
  outcome: WorkOrderTeamMemberAssignmentOutcome,
): Once => ({
  async isAlreadySaved(ask) {
    const { workOrder } = await ask(GetAssignments, { workOrderId });
    const assignment = workOrder?.teamMemberAssignments.find(({ id }) => id === assignmentId);
    return assignment?.outcome === outcome;
  },
});
