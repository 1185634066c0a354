import { WorkOrderTeamMemberAssignmentOutcome } from '#/graphql/schema.generated';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderSummaryScreenStrings } from '#/strings/WorkOrderSummaryScreenStrings';
import { getCompletion, useAssignmentResolutionState } from './assignmentReport';
import { Facility_InternalRequest_CompleteInternalRequestTeamMemberAssignmentDocument } from './resolveAssignment.generated';
import { resolvedOnce } from './resolvedOnce';

export function useCompleteInternalAssignment() {
  const { workOrderId, assignment, resolve } = useAssignmentResolutionState();
  const locale = useLocale();

  return () =>
    resolve(
      assignment.photos,
      (send, photos) =>
        send(
          Facility_InternalRequest_CompleteInternalRequestTeamMemberAssignmentDocument,
          { input: getCompletion(assignment, photos, locale) },
          resolvedOnce(workOrderId, assignment.assignmentId, WorkOrderTeamMemberAssignmentOutcome.Completed),
        ),
      WorkOrderSummaryScreenStrings.workOrderCompletedMessage,
    );
}
