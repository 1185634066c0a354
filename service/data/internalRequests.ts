import { globalId } from '../globalId';
import type { InternalRequestOutcome } from '../schema.generated';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** What the organization's own staff does about a work order. */
export type InternalRequest = {
  id: string;
  outcome: InternalRequestOutcome | null;
  completion: { id: string; incompleteTaskNotes: string | null; photos: [] } | null;
  tasks: { id: string; content: string; checked: boolean; order: number }[];
  assignments: { id: string; assignedUser: WorkOrder['assignedUsers'][number] }[];
  isDismissed: boolean;
  workOrder: WorkOrder;
};

export function createInternalRequest(
  { key, status, details }: Source,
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
  const isResolved = status === 'CLIENT_RESOLVED';
  const incompleteTaskNotes = tasks.some(({ checked }) => !checked)
    ? 'The rest has to wait for the spare part, which comes next week.'
    : null;
  return {
    id: globalId('InternalRequest', key),
    outcome: isResolved ? 'COMPLETED' : null,
    completion: isResolved
      ? { id: globalId('InternalRequestCompletion', key), incompleteTaskNotes, photos: [] }
      : null,
    tasks,
    assignments,
    isDismissed: false,
    workOrder,
  };
}
