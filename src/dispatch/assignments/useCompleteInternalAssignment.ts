import { useLocale } from '#/session/MeProvider';
import { WorkOrderSummaryScreenStrings } from '#/strings/WorkOrderSummaryScreenStrings';
import { getCompletion, useAssignmentResolutionState } from './assignmentReport';
import { Facility_InternalRequest_CompleteInternalRequestTeamMemberAssignmentDocument } from './resolveAssignment.generated';
import { useResolveAssignment } from './useResolveAssignment';

export function useCompleteInternalAssignment() {
  const { assignment } = useAssignmentResolutionState();
  const { resolve, isResolving } = useResolveAssignment();
  const locale = useLocale();

  const complete = () =>
    resolve(
      assignment.photos,
      (send, photos) =>
        send(Facility_InternalRequest_CompleteInternalRequestTeamMemberAssignmentDocument, {
          input: getCompletion(assignment, photos, locale),
        }),
      WorkOrderSummaryScreenStrings.workOrderCompletedMessage,
    );
  return { complete, isResolving };
}
