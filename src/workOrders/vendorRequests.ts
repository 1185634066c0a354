import { getTime } from '#/formatting/dates';
import { VendorDispatchRequestStatus as Status } from '#/graphql/schema.generated';

type VendorRequest = {
  status: Status;
  startedAt?: string | null;
  expectedAcceptanceAt?: string | null;
};

/** A work order with its requests to vendors. */
type Dispatched<Request extends VendorRequest> = {
  vendorDispatch?: { requests: readonly Request[] } | null;
};

/** Returns the very first request, for analytics. */
export const getFirstRequest = <Request extends VendorRequest>({
  vendorDispatch,
}: Dispatched<Request>): Request | undefined => vendorDispatch?.requests[0];

/** Returns the requests that vendors have received but not accepted. */
const getUnacceptedRequests = <Request extends VendorRequest>({ vendorDispatch }: Dispatched<Request>) =>
  vendorDispatch?.requests.filter(({ status }) => status !== Status.Accepted && status !== Status.Pending) ??
  [];

/** Returns the first of these requests in the service's order. It decides about the status of the work order. */
export const getDecisiveRequest = <Request extends VendorRequest>(
  workOrder: Dispatched<Request>,
): Request | undefined => getUnacceptedRequests(workOrder)[0];

/** Returns the unaccepted request that a vendor received first. The page shows the name of this vendor. */
export const getEarliestRequest = <Request extends VendorRequest>(
  workOrder: Dispatched<Request>,
): Request | undefined =>
  getUnacceptedRequests(workOrder)
    .filter(({ startedAt }) => startedAt)
    .sort((a, b) => getTime(a.startedAt) - getTime(b.startedAt))[0];

/** Whether the vendor's time to respond is over. `now` is the service's time, because the phone's clock may be wrong. */
export const hasNoResponse = ({ status, expectedAcceptanceAt }: VendorRequest, now: number): boolean =>
  status === Status.Expired || (expectedAcceptanceAt != null && getTime(expectedAcceptanceAt) < now);
