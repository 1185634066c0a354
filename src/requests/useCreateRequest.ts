import { getNodesFromConnection } from '#/graphql/connections';
import { WorkOrderPermission, WorkOrderRequestType } from '#/graphql/schema.generated';
import type { Ask } from '#/screen/changeRequests';
import { isAllowed } from '#/screen/isAllowed';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { getDispatchState } from './recipients';
import { getCreateInput } from './requestInputs';
import { Facility_WorkOrderForm_CreateWorkOrderDocument as CreateWorkOrder } from './requests.generated';
import { Facility_DuplicateWorkOrderScreen_GetDuplicateWorkOrdersDocument as GetWorkOrders } from './steps/IssueScreen.generated';
import { useSendRequest } from './useSendRequest';

type Options = { requestType: WorkOrderRequestType | null; originalWorkOrderId?: string };

/**
 * Makes a new work order and sends it on. One that was made, but didn't get any further, is used again by the next
 * attempt, so that there is never a second one. Where the app was never told of it, it is found by its correlation id.
 */
export function useCreateRequest({ requestType, originalWorkOrderId }: Options) {
  const locale = useLocale();
  return useSendRequest({
    requestType,
    isSentOn: true,
    isCreationPossible: originalWorkOrderId
      ? isAllowed(originalWorkOrderId, WorkOrderPermission.CreateCallback)
      : undefined,
    savedMessage:
      requestType === WorkOrderRequestType.AssignToStaffMember
        ? Strings.requestedTeamMemberSuccess
        : Strings.requestToTriageSuccess,

    async create(submission, images, send, ask) {
      const input = getCreateInput(submission, images, { requestType, originalWorkOrderId, locale });
      const findId = async (ask: Ask) => {
        const { workOrders } = await ask(
          GetWorkOrders,
          { facility: input.facilityId, orderBy: '-created_at', first: 20 },
          ['workOrders.edges.node.id', 'workOrders.edges.node.correlationId'],
        );
        return getNodesFromConnection(workOrders)?.find(
          ({ correlationId }) => correlationId === submission.correlationId,
        )?.id;
      };
      let foundId: string | undefined;
      const answer = await send(
        CreateWorkOrder,
        { input },
        {
          // What was changed since the first attempt is saved afterwards.
          content: [submission.correlationId, input.facilityId],
          async isAlreadySaved(ask) {
            foundId = await findId(ask);
            return foundId !== undefined;
          },
        },
      );
      const workOrder = answer?.createWorkOrderV2.workOrder;
      if (workOrder?.canSubmit != null) {
        return {
          id: workOrder.id,
          dispatchState: getDispatchState(workOrder),
          canSubmit: workOrder.canSubmit,
        };
      }
      // The service couldn't tell all of it.
      const id = workOrder?.id ?? foundId ?? (await findId(ask));
      if (!id) throw new Error('The work order was made, but can’t be found yet');
      return { id };
    },
  });
}
