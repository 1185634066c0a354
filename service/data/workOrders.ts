import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { textOrValue } from '#/strings/StringTable';
import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type {
  ExpectedServiceTimeline,
  ServiceCategory,
  WorkOrderHoldReason,
  WorkOrderRequestType,
  WorkOrderStatus,
} from '../schema.generated';
import { createActivity } from './activities';
import { type Attachment, createAttachments } from './attachments';
import { createEscalations, type Escalation } from './escalations';
import { createInternalRequest } from './internalRequests';
import { createNotes, type Note } from './notes';
import type { createOrganizations, Facility } from './organizations';
import { createStaffAssignments, type StaffAssignment } from './staffAssignments';
import type { User } from './users';
import { createVendors, type Vendor } from './vendors';
import { type Appointment, createAppointment, createVisits, type Visit } from './visits';
import { bakeriesSamples, getSources, kitchensSamples, type Source } from './workOrderSamples';

export type WorkOrder = {
  id: string;
  correlationId: string;
  code: string;
  title: string;
  status: WorkOrderStatus;
  onHold: boolean;
  holdReason: WorkOrderHoldReason | null;
  raisedOn: string;
  completedOn: string | null;
  cancelledOn: string | null;
  serviceCategory: ServiceCategory | null;
  expectedServiceTimeline: { key: ExpectedServiceTimeline } | null;
  overtimeApprovedBy: User | null;
  facility: Facility;
  vendor: Vendor | null;
  appointment: Appointment | null;
  opsOwner: User | null;
  maintenancePlan: { id: string } | null;
  requestType: WorkOrderRequestType | null;
  description: string | null;
  isUnderWarranty: boolean;
  facilityAccessInfo: string | null;
  submittedBy: User | null;
  assignedUsers: User[];
  staffAssignments: StaffAssignment[];
  /** Newest first. */
  visits: Visit[];
  /** Newest first. */
  notes: Note[];
  attachments: Attachment[];
  /** The requests for support, newest first. */
  escalations: Escalation[];
  hasActionableQuote: boolean;
  /** The invoices that are not paid yet. */
  openInvoices: { isApproved: boolean; isDisputed: boolean } | null;
  /** Until when the work order is snoozed. */
  visibleAt: string | null;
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
      requestType: status === 'CLIENT_ASSIGNED' ? 'ASSIGN_TO_STAFF_MEMBER' : 'REPAIR',
      description: null,
      isUnderWarranty: false,
      facilityAccessInfo: null,
      submittedBy: findUser('manager'),
      assignedUsers: users.filter(({ username }) => details.assignedTo?.includes(username)),
      staffAssignments: [],
      visits: [],
      notes: [],
      attachments: createAttachments(source, findUser),
      escalations: [],
      hasActionableQuote: details.hold === 'AWAITING_QUOTE_APPROVAL_FROM_CLIENT',
      openInvoices: isInvoiced[status]
        ? { isApproved: status === 'AWAITING_PAYMENT', isDisputed: Boolean(details.isDisputed) }
        : null,
      visibleAt: null,
    };
    workOrder.appointment = createAppointment(source, workOrder);
    workOrder.staffAssignments = createStaffAssignments(source, workOrder, findUser);
    workOrder.visits = createVisits(source, workOrder, findUser('vendor'));
    workOrder.notes = createNotes(source, workOrder, findUser);
    workOrder.escalations = createEscalations(source, workOrder, findUser);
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
    internalRequests: createEach(createInternalRequest),
  };
}
