import { daysAgo, getNow } from '../clock';
import { createId, globalId } from '../globalId';
import type {
  ActivityType,
  TavoReviewActivityReviewType,
  WorkOrderHoldReason,
  WorkOrderStatus,
} from '../schema.generated';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** The step that a work order waits for, or waited for. */
export type Activity = {
  id: string;
  activityType: ActivityType;
  reviewType: TavoReviewActivityReviewType | null;
  startedAt: string;
  endedAt: string | null;
  visibleAt: string | null;
  workOrder: WorkOrder;
};

const activityOfHold: Record<WorkOrderHoldReason, ActivityType> = {
  ADDITIONAL_VISIT_REQUIRED: 'SCHEDULING',
  AWAITING_PARTS: 'SOURCING_PARTS',
  AWAITING_QUOTE_APPROVAL_FROM_CLIENT: 'APPROVE_QUOTE',
  AWAITING_QUOTE_FROM_VENDOR: 'TAVO_REVIEW',
  OTHER: 'ON_HOLD',
};

const activityOfStatus: Partial<Record<WorkOrderStatus, ActivityType>> = {
  OPEN: 'DISPATCH',
  ASSIGNED: 'DISPATCH',
  NOT_YET_SCHEDULED: 'SCHEDULING',
  NOT_YET_SCANNED: 'APPOINTMENT',
  NOT_YET_COMPLETED: 'SITE_VISIT',
};

/** Returns the step that a sample work order waits for, if there is one. */
export function createActivity({ key, status, details }: Source, workOrder: WorkOrder): Activity | null {
  const { hold, waitsFor, idleDays } = details;
  const activityType = waitsFor ?? (hold ? activityOfHold[hold] : activityOfStatus[status]);
  if (!activityType) return null;
  return {
    id: globalId('Activity', key),
    activityType,
    reviewType: activityType !== 'TAVO_REVIEW' ? null : workOrder.vendor ? 'FINDING_QUOTE' : 'FINDING_VENDOR',
    // Slightly more than whole days, because the day on which the clocks change can have 25 hours.
    startedAt: idleDays === undefined ? workOrder.raisedOn : daysAgo(idleDays + 0.1),
    endedAt: null,
    visibleAt: null,
    workOrder,
  };
}

/**
 * Ends the current activity of the work order and starts the next one, if there is one. A new TAVO_REVIEW
 * activity always waits for a quote.
 */
export function startActivity(
  { activities }: { activities: Activity[] },
  workOrder: WorkOrder,
  activityType: ActivityType | null,
) {
  const now = getNow();
  for (const activity of activities) {
    if (activity.workOrder === workOrder) activity.endedAt ??= now;
  }
  if (!activityType) return;
  activities.push({
    id: createId('Activity'),
    activityType,
    reviewType: activityType === 'TAVO_REVIEW' ? 'FINDING_QUOTE' : null,
    startedAt: now,
    endedAt: null,
    visibleAt: null,
    workOrder,
  });
}

/** Puts the work order on hold, and starts the activity that it waits for. */
export function hold(
  records: { activities: Activity[] },
  workOrder: WorkOrder,
  holdReason: WorkOrderHoldReason,
) {
  startActivity(records, workOrder, activityOfHold[holdReason]);
  Object.assign(workOrder, { onHold: true, holdReason, visibleAt: null });
}
