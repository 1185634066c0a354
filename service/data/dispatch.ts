import { daysAgo, getLocalTime, getNow, toTime } from '../clock';
import { createId, globalId } from '../globalId';
import type {
  VendorDispatchRequestDeclineReasonChoices as DeclineReason,
  VendorDispatchRequestStatus,
  VendorDispatchStatus,
} from '../schema.generated';
import type { Vendor } from './vendors';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** A request to one vendor to take a work order. */
export type DispatchRequest = {
  id: string;
  status: VendorDispatchRequestStatus;
  startedAt: string;
  expectedAcceptanceAt: string;
  declineReason: { id: string; reasonChoice: DeclineReason; otherReason: string } | null;
  vendor: Vendor;
};

/** The search for a vendor, by the service or among the vendors that the organization chose ("CYOV"). */
export type Dispatch = {
  id: string;
  status: VendorDispatchStatus;
  startedAt: string;
  startedThroughCyov: boolean;
  requests: DispatchRequest[];
};

/** Outcomes of a request that no vendor has accepted. LATE means that the vendor has missed the deadline. */
export type VendorAnswer = 'LATE' | 'EXPIRED' | DeclineReason;

/** Vendors have 90 minutes to answer. */
const getAnswerDeadline = (startedAt: string): string => toTime(Date.parse(startedAt) + 90 * 60 * 1000);

function getRequestStatus({ vendor, status }: WorkOrder, answer?: VendorAnswer): VendorDispatchRequestStatus {
  if (vendor && status !== 'ASSIGNED') return 'ACCEPTED';
  if (!answer || answer === 'LATE') return 'ACTIVE';
  return answer === 'EXPIRED' ? 'EXPIRED' : 'DECLINED';
}

const statusOfDispatch: Partial<Record<VendorDispatchRequestStatus, VendorDispatchStatus>> = {
  ACCEPTED: 'COMPLETED',
  ACTIVE: 'ACTIVE',
};

/** Returns the search for a vendor. Returns null while the organization's own people have the work order. */
export function createDispatch(
  { key, age, details: { answer } }: Source,
  workOrder: WorkOrder,
  vendor: Vendor,
): Dispatch | null {
  if (workOrder.status.startsWith('CLIENT_')) return null;
  const status = getRequestStatus(workOrder, answer);
  const isInTime = status === 'ACTIVE' && answer !== 'LATE';
  const startedAt = isInTime ? daysAgo(Math.min(age, 0.02)) : workOrder.raisedOn;
  const declineReason = {
    id: globalId('VendorDispatchRequestDeclineReason', key),
    reasonChoice: answer as DeclineReason,
    otherReason: '',
  };
  return {
    id: globalId('VendorDispatch', key),
    status: workOrder.cancelledOn ? 'CANCELLED' : (statusOfDispatch[status] ?? 'EXPIRED'),
    startedAt,
    startedThroughCyov: workOrder.isCyov,
    requests: [
      {
        id: globalId('VendorDispatchRequest', key),
        status,
        startedAt,
        // Vendors' time to answer runs only during business hours. This deadline is tomorrow, so that it
        // doesn't pass today.
        expectedAcceptanceAt: isInTime
          ? getLocalTime(workOrder.facility.timezone, 1, '10:30')
          : getAnswerDeadline(startedAt),
        declineReason: status === 'DECLINED' ? declineReason : null,
        vendor,
      },
    ],
  };
}

/** Sends a request to the chosen vendor. Without a vendor, the service starts its own search. */
export function startDispatch(vendor: Vendor | null): Dispatch {
  const startedAt = getNow();
  const request = (vendor: Vendor): DispatchRequest => ({
    id: createId('VendorDispatchRequest'),
    status: 'ACTIVE',
    startedAt,
    expectedAcceptanceAt: getAnswerDeadline(startedAt),
    declineReason: null,
    vendor,
  });
  return {
    id: createId('VendorDispatch'),
    status: 'ACTIVE',
    startedAt,
    startedThroughCyov: vendor !== null,
    requests: vendor ? [request(vendor)] : [],
  };
}
