import { daysAgo, getLocalDay, getNow } from '../clock';
import { getContentType } from '../contentTypes';
import { globalId } from '../globalId';
import type { InternalRequestOutcome } from '../schema.generated';
import { getFileUrl, getSampleKey } from '../storage';
import type { PreventativeMaintenance } from './preventativeMaintenances';
import { resolveOpenAssignments } from './staffAssignments';
import type { User } from './users';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** The day ("2026-03-05") on which the staff should do the work. */
export type InternalAppointment = {
  id: string;
  date: string;
  closedBy: User | null;
  internalRequest: InternalRequest;
};

/** A file that belongs to the tasks. `key` is its key in the storage. */
export type TaskFile = { id: string; key: string; label: string; fileContentType: string; createdAt: string };

/** A request to the organization's own staff to do the work. */
export type InternalRequest = {
  id: string;
  outcome: InternalRequestOutcome | null;
  closedAt: string | null;
  closedBy: User | null;
  completion: {
    id: string;
    /** In seconds. */
    duration: number | null;
    cost: string | null;
    additionalNotes: string | null;
    incompleteTaskNotes: string | null;
    /** Addresses of the photos. Those of sample files have no origin. */
    photos: { id: string; photo: string }[];
  } | null;
  tasks: { id: string; content: string; checked: boolean; order: number }[];
  taskListUrls: { id: string; url: string; label: string }[];
  taskListAttachments: TaskFile[];
  preventativeMaintenance: PreventativeMaintenance | null;
  currentAppointment: InternalAppointment | null;
  isDismissed: boolean;
  workOrder: WorkOrder;
};

export function createInternalRequest(
  { key, age, status, details }: Source,
  workOrder: WorkOrder,
  schedules: PreventativeMaintenance[],
): InternalRequest | null {
  if (!details.assignedTo || details.hasNoRequest) return null;
  const tasks = (details.tasks ?? []).map((task, order) => ({
    id: globalId('Task', key * 10 + order),
    content: task.replace(/^x /, ''),
    checked: task.startsWith('x '),
    order,
  }));
  const outcome = workOrder.cancelledOn ? 'CANCELLED' : status === 'CLIENT_RESOLVED' ? 'COMPLETED' : null;
  const request: InternalRequest = {
    id: globalId('InternalRequest', key),
    outcome,
    closedAt: outcome && daysAgo(age / 2),
    closedBy: outcome && workOrder.assignedUsers[0]!,
    completion: null,
    tasks,
    taskListUrls: (details.taskLinks ?? []).map(([label, url], index) => ({
      id: globalId('TaskListUrl', key * 10 + index),
      label,
      url,
    })),
    taskListAttachments: (details.taskFiles ?? []).map(([label, file], index) => ({
      id: globalId('TaskListAttachment', key * 10 + index),
      key: getSampleKey(file),
      label,
      fileContentType: getContentType(file),
      createdAt: workOrder.raisedOn,
    })),
    preventativeMaintenance: schedules.find(({ title }) => title === details.schedule) ?? null,
    currentAppointment: null,
    isDismissed: false,
    workOrder,
  };
  if (outcome === 'COMPLETED') {
    request.completion = {
      id: globalId('InternalRequestCompletion', key),
      duration: 45 * 60,
      cost: '12.50',
      additionalNotes: 'Had everything in the workshop.',
      incompleteTaskNotes: tasks.some(({ checked }) => !checked)
        ? 'The rest has to wait for the spare part, which comes next week.'
        : null,
      photos: [{ id: globalId('CompletionPhoto', key), photo: getFileUrl(getSampleKey('door-seal.jpg')) }],
    };
  }
  if (details.onDay !== undefined) {
    request.currentAppointment = {
      id: globalId('InternalAppointment', key),
      date: getLocalDay(workOrder.facility.timezone, details.onDay),
      closedBy: null,
      internalRequest: request,
    };
  }
  return request;
}

/** Closes the request, and all assignments that are still open. */
export function closeInternalRequest(request: InternalRequest, outcome: InternalRequestOutcome, user: User) {
  Object.assign(request, { outcome, closedAt: getNow(), closedBy: user });
  resolveOpenAssignments(request.workOrder, outcome);
}
