import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { WorkOrderEscalationReason } from '../schema.generated';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** A request for the support of the service's staff. */
export type Escalation = {
  id: string;
  reason: WorkOrderEscalationReason;
  createdAt: string;
  resolvedAt: string | null;
  isDismissed: boolean;
  workOrder: WorkOrder;
};

export function createEscalation({ key, details }: Source, workOrder: WorkOrder): Escalation | null {
  if (!details.support) return null;
  return {
    id: globalId('WorkOrderEscalation', key),
    reason: details.support,
    createdAt: daysAgo(1.2),
    resolvedAt: details.isSupportResolved ? daysAgo(0.4) : null,
    isDismissed: false,
    workOrder,
  };
}
