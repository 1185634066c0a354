import { globalId } from '../globalId';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** What the organization's own staff does about a work order. */
export type InternalRequest = {
  id: string;
  tasks: { id: string; content: string; checked: boolean; order: number }[];
  assignments: { id: string; assignedUser: WorkOrder['assignedUsers'][number] }[];
  isDismissed: boolean;
  workOrder: WorkOrder;
};

export function createInternalRequest(
  { key, details }: Source,
  workOrder: WorkOrder,
): InternalRequest | null {
  if (!details.assignedTo) return null;
  const tasks = (details.tasks ?? []).map((task, order) => ({
    id: globalId('Task', key * 10 + order),
    content: task.replace(/^x /, ''),
    checked: task.startsWith('x '),
    order,
  }));
  const assignments = workOrder.assignedUsers.map((assignedUser, index) => ({
    id: globalId('InternalRequestAssignment', key * 10 + index),
    assignedUser,
  }));
  return { id: globalId('InternalRequest', key), tasks, assignments, isDismissed: false, workOrder };
}
