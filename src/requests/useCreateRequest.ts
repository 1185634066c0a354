import { getNodesFromConnection } from '#/graphql/connections';
import { WorkOrderRequestType } from '#/graphql/schema.generated';
import type { Ask } from '#/screen/changeRequests';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { getCreateInput } from './requestInputs';
import { Facility_WorkOrderForm_CreateWorkOrderDocument as CreateWorkOrder } from './requests.generated';
import { Facility_DuplicateWorkOrderScreen_GetDuplicateWorkOrdersDocument as GetWorkOrders } from './steps/IssueScreen.generated';
import { useSendRequest } from './useSendRequest';

type Options = { requestType: WorkOrderRequestType | null; originalWorkOrderId?: string };

/** Returns the id of the work order that a form has created, if there is one. */
async function askForId(ask: Ask, facility: string, correlationId: string): Promise<string | undefined> {
  const { workOrders } = await ask(GetWorkOrders, { facility, orderBy: '-created_at', first: 20 }, [
    'workOrders.edges.node.id',
    'workOrders.edges.node.correlationId',
  ]);
  return getNodesFromConnection(workOrders)?.find((created) => created.correlationId === correlationId)?.id;
}

/**
 * Creates a work order and submits it. If only the creation succeeds, the next attempt uses the same work order, so
 * that there is never a second one. If the response to the creation got lost, the work order is found by its
 * correlation id.
 */
export function useCreateRequest({ requestType, originalWorkOrderId }: Options) {
  const locale = useLocale();
  return useSendRequest({
    requestType,
    // A request without a type is for triage, unless it is a callback.
    isSentOn: requestType !== null || originalWorkOrderId !== undefined,
    savedMessage:
      requestType === WorkOrderRequestType.AssignToStaffMember
        ? Strings.requestedTeamMemberSuccess
        : Strings.requestToTriageSuccess,

    async create(submission, images, send, ask) {
      const { correlationId } = submission;
      const input = getCreateInput(submission, images, { requestType, originalWorkOrderId, locale });
      const { facilityId } = input;
      let foundId: string | undefined;
      const answer = await send(
        CreateWorkOrder,
        { input },
        {
          // If the user has changed anything since the first attempt, `useSendRequest` saves it afterwards.
          content: [correlationId, facilityId],
          async isAlreadySaved(ask) {
            foundId = await askForId(ask, facilityId, correlationId);
            return foundId !== undefined;
          },
        },
      );
      const workOrder = answer?.createWorkOrderV2.workOrder;
      if (workOrder?.canSubmit != null) {
        return {
          id: workOrder.id,
          dispatchState: workOrder,
          canSubmit: workOrder.canSubmit,
        };
      }
      // The response is incomplete or got lost.
      const id = workOrder?.id ?? foundId ?? (await askForId(ask, facilityId, correlationId));
      if (!id) throw new Error('The work order was made, but can’t be found yet');
      return { id };
    },
  });
}
