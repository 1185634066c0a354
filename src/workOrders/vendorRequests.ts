import { getTime } from '#/formatting/dates';
import { VendorDispatchRequestStatus as Status } from '#/graphql/schema.generated';

type VendorRequest = {
  status: Status;
  startedAt?: string | null;
  expectedAcceptanceAt?: string | null;
};

/** A work order and the requests to take it that went to vendors. */
type Dispatched<Request extends VendorRequest> = {
  vendorDispatch?: { requests: readonly Request[] } | null;
};

/** The first request of all, which analytics report. */
export const getFirstRequest = <Request extends VendorRequest>({
  vendorDispatch,
}: Dispatched<Request>): Request | undefined => vendorDispatch?.requests[0];

/** Those that vendors have received and not accepted. */
const getUnacceptedRequests = <Request extends VendorRequest>({ vendorDispatch }: Dispatched<Request>) =>
  vendorDispatch?.requests.filter(({ status }) => status !== Status.Accepted && status !== Status.Pending) ??
  [];

/** The first listed of the unaccepted ones, on which the status of the work order depends. */
export const getDecisiveRequest = <Request extends VendorRequest>(
  workOrder: Dispatched<Request>,
): Request | undefined => getUnacceptedRequests(workOrder)[0];

/** The one of them that a vendor received first, whom the page names. */
export const getEarliestRequest = <Request extends VendorRequest>(
  workOrder: Dispatched<Request>,
): Request | undefined =>
  getUnacceptedRequests(workOrder)
    .filter(({ startedAt }) => startedAt)
    .sort((a, b) => getTime(a.startedAt) - getTime(b.startedAt))[0];

/** Whether a vendor who has neither accepted nor declined let the time for it pass. */
export const hasNoResponse = (
  { status, expectedAcceptanceAt }: VendorRequest,
  now: number = Date.now(),
): boolean =>
  status === Status.Expired || (expectedAcceptanceAt != null && getTime(expectedAcceptanceAt) < now);
