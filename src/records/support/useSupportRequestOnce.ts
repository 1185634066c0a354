import { getNodesFromConnection } from '#/graphql/connections';
import {
  type CreateWorkOrderEscalationInput,
  WorkOrderEscalationSourceOrgType,
} from '#/graphql/schema.generated';
import type { Once } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { useIsOwn } from '#/screen/useIsOwn';
import { Utils_SupportRequestsScreen_GetEscalationsDocument as GetRequests } from './SupportRequestsScreen.generated';

/** For a request for support, of which a work order has one at a time: a colleague's may be there first. */
export function useSupportRequestOnce() {
  const isOwn = useIsOwn();
  return ({ workOrder, reason, otherReason, comment }: CreateWorkOrderEscalationInput): Once => ({
    async isAlreadySaved(ask, since) {
      const { workOrderEscalations } = await ask(GetRequests, {
        workOrderId: workOrder,
        sourceOrgType: WorkOrderEscalationSourceOrgType.Client,
        first: 5,
      });
      const requests = getNodesFromConnection(workOrderEscalations) ?? [];
      return requests.some(
        (request) =>
          isOwn(request.escalatedBy, request.createdAt, since) &&
          request.escalationReason?.key === reason &&
          isSameText(request.otherReason, otherReason) &&
          isSameText(request.comment, comment),
      );
    },
    isSingle: true,
  });
}
