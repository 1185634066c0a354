import type {
  ActivityType,
  ExpectedServiceTimeline,
  ServiceCategory,
  TavoReviewActivityReviewType,
  WorkOrderEscalationReason,
  WorkOrderHoldReason,
  WorkOrderStatus,
} from '#/graphql/schema.generated';
import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { textOrValue } from '#/strings/StringTable';
import { daysAgo, getLocalTime } from '../clock';
import { globalId } from '../globalId';
import type { createOrganizations, Facility } from './organizations';
import type { User } from './users';
import { createVendors, type Vendor } from './vendors';
import { bakeriesSamples, type Details, kitchensSamples, type Samples } from './workOrderSamples';

export type WorkOrder = {
  id: string;
  correlationId: string;
  code: string;
  title: string;
  status: `${WorkOrderStatus}`;
  onHold: boolean;
  holdReason: `${WorkOrderHoldReason}` | null;
  raisedOn: string;
  completedOn: string | null;
  cancelledOn: string | null;
  serviceCategory: `${ServiceCategory}` | null;
  expectedServiceTimeline: { key: `${ExpectedServiceTimeline}` } | null;
  overtimeApprovedBy: User | null;
  facility: Facility;
  vendor: Vendor | null;
  appointment: Appointment | null;
  opsOwner: User | null;
  maintenancePlan: { id: string } | null;
  assignedUsers: User[];
  noteCount: number;
  hasActionableQuote: boolean;
  /** The invoices that are not paid yet. */
  openInvoices: { isApproved: boolean; isDisputed: boolean } | null;
  /** Until when the work order is snoozed. */
  visibleAt: string | null;
};

export type Appointment = {
  id: string;
  startsAt: string;
  endsAt: string;
  fulfilledAt: string | null;
  workOrder: WorkOrder;
};

/** What a work order waits for. */
export type Activity = {
  id: string;
  activityType: `${ActivityType}`;
  reviewType: `${TavoReviewActivityReviewType}` | null;
  startedAt: string;
  endedAt: string | null;
  visibleAt: string | null;
  workOrder: WorkOrder;
};

/** A request for the support of the service's staff. */
export type Escalation = {
  id: string;
  reason: `${WorkOrderEscalationReason}`;
  createdAt: string;
  resolvedAt: string | null;
  isDismissed: boolean;
  workOrder: WorkOrder;
};

/** What the organization's own staff does about a work order. */
export type InternalRequest = {
  id: string;
  tasks: { id: string; content: string; checked: boolean; order: number }[];
  isDismissed: boolean;
  workOrder: WorkOrder;
};

const activityOfHold: Record<WorkOrderHoldReason, `${ActivityType}`> = {
  ADDITIONAL_VISIT_REQUIRED: 'SCHEDULING',
  AWAITING_PARTS: 'SOURCING_PARTS',
  AWAITING_QUOTE_APPROVAL_FROM_CLIENT: 'APPROVE_QUOTE',
  AWAITING_QUOTE_FROM_VENDOR: 'TAVO_REVIEW',
  OTHER: 'ON_HOLD',
};

const activityOfStatus: Partial<Record<WorkOrderStatus, `${ActivityType}`>> = {
  OPEN: 'DISPATCH',
  ASSIGNED: 'DISPATCH',
  NOT_YET_SCHEDULED: 'SCHEDULING',
  NOT_YET_SCANNED: 'APPOINTMENT',
  NOT_YET_COMPLETED: 'SITE_VISIT',
};

const isInvoiced: Partial<Record<WorkOrderStatus, true>> = {
  WAITING_FOR_FM_APPROVAL: true,
  AWAITING_PAYMENT: true,
};

const workIsDone: Partial<Record<WorkOrderStatus, true>> = {
  ...isInvoiced,
  COMPLETED: true,
  WAITING_FOR_COORDINATOR_APPROVAL: true,
  WAITING_FOR_VM_APPROVAL: true,
  CLOSED: true,
};

type Source = {
  /** No other work order has it. */
  key: number;
  status: WorkOrder['status'];
  /** Days since it was raised. */
  age: number;
  facilityCode: string;
  category: `${ServiceCategory}`;
  problem: string;
  details: Details;
};

/** The first `count` samples, newest first; after the last they begin anew, each time two months older. */
function getSources(samples: Samples, firstKey: number, count?: number): Source[] {
  const all = Object.entries(samples)
    .flatMap(([status, list]) =>
      list.map(([age, facilityCode, category, problem, details = {}]) => {
        return { status: status as Source['status'], age, facilityCode, category, problem, details };
      }),
    )
    .sort((a, b) => a.age - b.age);

  return Array.from({ length: count ?? all.length }, (_, index) => {
    const sample = all[index % all.length]!;
    return { ...sample, key: firstKey + index, age: sample.age + Math.floor(index / all.length) * 60 };
  });
}

function createAppointment(source: Source, workOrder: WorkOrder): Appointment | null {
  const id = globalId('Appointment', source.key);
  const { completedOn, facility } = workOrder;
  if (completedOn) {
    const startsAt = daysAgo(source.age / 2 + 0.1);
    return { id, startsAt, endsAt: completedOn, fulfilledAt: completedOn, workOrder };
  }
  if (!source.details.visit) return null;
  const [day, from, to] = source.details.visit;
  const startsAt = getLocalTime(facility.timezone, day, from);
  const endsAt = getLocalTime(facility.timezone, to < from ? day + 1 : day, to);
  return { id, startsAt, endsAt, fulfilledAt: null, workOrder };
}

/** What the work order waits for, if it waits for anything. */
function createActivity({ key, status, details }: Source, workOrder: WorkOrder): Activity | null {
  const { hold, waitsFor, idleDays } = details;
  const activityType = waitsFor ?? (hold ? activityOfHold[hold] : activityOfStatus[status]);
  if (!activityType) return null;
  return {
    id: globalId('Activity', key),
    activityType,
    reviewType: activityType !== 'TAVO_REVIEW' ? null : workOrder.vendor ? 'FINDING_QUOTE' : 'FINDING_VENDOR',
    // A little more than whole days: the day on which the clocks change is longer.
    startedAt: idleDays === undefined ? workOrder.raisedOn : daysAgo(idleDays + 0.1),
    endedAt: null,
    visibleAt: null,
    workOrder,
  };
}

function createEscalation({ key, details }: Source, workOrder: WorkOrder): Escalation | null {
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

function createInternalRequest({ key, details }: Source, workOrder: WorkOrder): InternalRequest | null {
  if (!details.assignedTo) return null;
  const tasks = (details.tasks ?? []).map((task, order) => ({
    id: globalId('Task', key * 10 + order),
    content: task.replace(/^x /, ''),
    checked: task.startsWith('x '),
    order,
  }));
  return { id: globalId('InternalRequest', key), tasks, isDismissed: false, workOrder };
}

type Options = {
  organizations: ReturnType<typeof createOrganizations>;
  users: User[];
  /** How many work orders Copper Kettle Kitchens has. */
  count?: number;
};

/** The work orders, and the records that tell what happens with them. */
export function createWorkOrders({ organizations, users, count }: Options) {
  const findVendor = createVendors();
  const findUser = (name: string) => users.find(({ username }) => username === name) ?? null;
  const facilities = Object.values(organizations).flatMap((organization) => organization.facilities);

  const create = (source: Source): WorkOrder => {
    const { key, status, category, problem, details } = source;
    const isVendorFound = status !== 'OPEN' && !status.startsWith('CLIENT_');
    const workOrder: WorkOrder = {
      id: globalId('WorkOrder', key),
      correlationId: `request-${key}`,
      code: `W${90000 - key}`,
      title: `${textOrValue(ServiceCategoryStrings, category)}: ${problem}`,
      status,
      onHold: Boolean(details.hold),
      holdReason: details.hold ?? null,
      raisedOn: daysAgo(source.age),
      completedOn: workIsDone[status] ? daysAgo(source.age / 2) : null,
      cancelledOn: details.isCancelled ? daysAgo(source.age / 2) : null,
      serviceCategory: category,
      expectedServiceTimeline: details.timeline ? { key: details.timeline } : null,
      overtimeApprovedBy: details.emergency ? findUser('manager') : null,
      facility: facilities.find(({ code }) => code === source.facilityCode)!,
      vendor: isVendorFound ? findVendor(category) : null,
      appointment: null,
      opsOwner: isVendorFound ? findUser('staff') : null,
      maintenancePlan: details.plan ? { id: globalId('MaintenancePlan', key) } : null,
      assignedUsers: users.filter(({ username }) => details.assignedTo?.includes(username)),
      noteCount: details.notes ?? 0,
      hasActionableQuote: details.hold === 'AWAITING_QUOTE_APPROVAL_FROM_CLIENT',
      openInvoices: isInvoiced[status]
        ? { isApproved: status === 'AWAITING_PAYMENT', isDisputed: Boolean(details.isDisputed) }
        : null,
      visibleAt: null,
    };
    workOrder.appointment = createAppointment(source, workOrder);
    return workOrder;
  };

  const sources = [...getSources(kitchensSamples, 101, count), ...getSources(bakeriesSamples, 1)];
  const entries = sources.map((source) => ({ source, workOrder: create(source) }));
  const createEach = <T>(createOne: (source: Source, workOrder: WorkOrder) => T | null): T[] =>
    entries.flatMap(({ source, workOrder }) => createOne(source, workOrder) ?? []);

  return {
    workOrders: entries.map(({ workOrder }) => workOrder),
    appointments: entries.flatMap(({ workOrder }) => workOrder.appointment ?? []),
    activities: createEach(createActivity),
    escalations: createEach(createEscalation),
    internalRequests: createEach(createInternalRequest),
  };
}
