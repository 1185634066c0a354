import { InternalRequestOutcome, type WorkOrderStatus } from '#/graphql/schema.generated';
import { StatusHelper } from './StatusHelper';

type WorkOrder<Request> = {
  status: WorkOrderStatus;
  internalRequest: Request | null;
  vendorDispatch: object | null;
};

/**
 * Returns the request to the organization's own staff, unless a vendor got the work instead. The work order keeps the
 * request even then.
 */
export function getStaffRequest<Request extends { outcome: InternalRequestOutcome | null }>(
  workOrder: WorkOrder<Request>,
): Request | null {
  const { internalRequest, vendorDispatch } = workOrder;
  const outcome = internalRequest?.outcome;
  // If a vendor declined the work and the staff got it afterwards, there is a vendor dispatch too. But the status is then
  // one of the staff's.
  const isWithVendor =
    outcome === InternalRequestOutcome.SentToVendor ||
    (outcome === InternalRequestOutcome.Cancelled && vendorDispatch && !StatusHelper.isInternal(workOrder));
  return isWithVendor ? null : internalRequest;
}
