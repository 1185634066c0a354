import { getNodesFromConnection } from '#/graphql/connections';
import { useQueryResultToRefresh } from '#/screen/Screen';
import { useFacility_WorkOrderScreen_GetWorkOrderCancellationDetailsQuery } from './cancellationDetail.generated';

/** Why a work order was cancelled; nothing is asked about one that wasn't. */
export function useCancellationDetail({ id, cancelledOn }: { id: string; cancelledOn: string | null }) {
  const result = useFacility_WorkOrderScreen_GetWorkOrderCancellationDetailsQuery({
    variables: { workOrderId: id },
    skip: !cancelledOn,
  });
  useQueryResultToRefresh(result);
  const list = result.data?.workOrderCancellationDetail;
  const [detail] = getNodesFromConnection(list) ?? [];
  return {
    detail,
    isLoading: result.loading && !result.data,
    failure: result.error && !list ? result : undefined,
  };
}
