import { getTime } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import {
  type CreateWorkOrderEscalationInput,
  WorkOrderEscalationSourceOrgType,
} from '#/graphql/schema.generated';
import type { Once } from '#/screen/useChange';
import { useMe } from '#/session/MeProvider';
import { Utils_SupportRequestsScreen_GetEscalationsDocument as GetRequests } from './SupportRequestsScreen.generated';

/** For a request for support, of which a work order has one at a time: a colleague's may be there first. */
export function useSupportRequestOnce() {
  const { me } = useMe();
  return ({ workOrder, reason, otherReason, comment }: CreateWorkOrderEscalationInput): Once => ({
    async isThere(ask, since) {
      const { workOrderEscalations } = await ask(GetRequests, {
        workOrderId: workOrder,
        sourceOrgType: WorkOrderEscalationSourceOrgType.Client,
        first: 5,
      });
      const requests = getNodesFromConnection(workOrderEscalations) ?? [];
      return requests.some(
        (request) =>
          request.escalatedBy?.id === me?.id &&
          getTime(request.createdAt) >= since.getTime() &&
          request.escalationReason?.key === reason &&
          (request.otherReason ?? '') === (otherReason ?? '') &&
          (request.comment ?? '') === (comment ?? ''),
      );
    },
  });
}
