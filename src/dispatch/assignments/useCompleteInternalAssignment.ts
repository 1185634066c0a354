import { WorkOrderTeamMemberAssignmentOutcome } from '#/graphql/schema.generated';
import { Facility_TasksScreen_GetWorkOrderDocument as GetTasks } from '#/records/tasks/TasksScreen.generated';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderSummaryScreenStrings } from '#/strings/WorkOrderSummaryScreenStrings';
import { getCompletion, getLatestTasks, useAssignmentResolutionState } from './assignmentReport';
import { Facility_InternalRequest_CompleteInternalRequestTeamMemberAssignmentDocument } from './resolveAssignment.generated';
import { resolvedOnce } from './resolvedOnce';

export function useCompleteInternalAssignment() {
  const { workOrderId, assignment, resolve } = useAssignmentResolutionState();
  const locale = useLocale();

  return () =>
    resolve(
      assignment.photos,
      async (send, photos, ask) => {
        const { workOrder } = await ask(GetTasks, { id: workOrderId }, ['workOrder.internalRequest.tasks']);
        const tasks = getLatestTasks(assignment, workOrder?.internalRequest?.tasks ?? []);
        return send(
          Facility_InternalRequest_CompleteInternalRequestTeamMemberAssignmentDocument,
          { input: getCompletion({ ...assignment, tasks }, photos, locale) },
          resolvedOnce(workOrderId, assignment.assignmentId, WorkOrderTeamMemberAssignmentOutcome.Completed),
        );
      },
      WorkOrderSummaryScreenStrings.workOrderCompletedMessage,
    );
}
