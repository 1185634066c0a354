import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { textOrValue } from '#/strings/StringTable';
import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type {
  ServiceCategory,
  WorkOrderCancellationReason,
  WorkOrderHoldReason,
  WorkOrderRequestType,
  WorkOrderStatus,
} from '../schema.generated';
import { createActivity } from './activities';
import { type Attachment, createAttachments } from './attachments';
import { createWorkOrder } from './createWorkOrder';
import { createDispatch, type Dispatch } from './dispatch';
import type { Equipment } from './equipment';
import { createEscalations, type Escalation } from './escalations';
import { createInternalRequest } from './internalRequests';
import { type ClientInvoice, createClientInvoices, type InvoicesApproval } from './invoices';
import { createIssue, type Issue } from './issues';
import { createNotes, type Note } from './notes';
import type { createOrganizations, Facility } from './organizations';
import { createPreventativeMaintenances } from './preventativeMaintenances';
import { createQuoteSets, type QuoteSet } from './quotes';
import type { SpendApproval } from './spendApprovals';
import { createStaffAssignments, type StaffAssignment } from './staffAssignments';
import { createTimeline, type Timeline } from './timelines';
import type { User } from './users';
import { createVendorMatches } from './vendorMatches';
import { createVendors, type Vendor } from './vendors';
import { type Appointment, createAppointment, createVisits, type Visit } from './visits';
import { bakeriesSamples, getSources, kitchensSamples, type Source } from './workOrderSamples';

export type Cancellation = { cancelReason: WorkOrderCancellationReason; details: string };

/** A pause because the vendor is waiting for parts. */
export type PartsHold = {
  id: string;
  partsEstimatedDateStart: string | null;
  partsEstimatedDateEnd: string | null;
  vendor: Vendor | null;
};

export type WorkOrder = Issue & {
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
  cancellation: Cancellation | null;
  submittedToMarketplaceAt: string | null;
  heldOn: string | null;
  holdComments: string | null;
  disputedOn: string | null;
  serviceCategory: ServiceCategory | null;
  equipment: Equipment | null;
  expectedServiceTimeline: Timeline | null;
  firstVisitSchedulingNotes: string | null;
  overtimeApprovedBy: User | null;
  facility: Facility;
  vendor: Vendor | null;
  vendorDispatch: Dispatch | null;
  isCyov: boolean;
  cyovDispatchCount: number;
  appointment: Appointment | null;
  opsOwner: User | null;
  opsOwnerAssignedAt: string | null;
  maintenancePlan: { id: string } | null;
  requestType: WorkOrderRequestType | null;
  callbackOriginalWorkOrder: WorkOrder | null;
  callbackWorkOrder: WorkOrder | null;
  /** Whether the client thinks that earlier work has failed. The vendor may disagree. */
  isSuspectedCallback: boolean;
  /** The vendor that the client prefers. */
  requestedVendor: Vendor | null;
  requestedTeamMember: User | null;
  assignedUsers: User[];
  staffAssignments: StaffAssignment[];
  /** Newest first. */
  visits: Visit[];
  /** Newest first. */
  notes: Note[];
  attachments: Attachment[];
  /** Requests for support, newest first. */
  escalations: Escalation[];
  /** Newest first. */
  quoteSets: QuoteSet[];
  clientInvoices: ClientInvoice[];
  spendApproval: SpendApproval | null;
  sourcingPartsHold: PartsHold | null;
  clientInvoicesApprovals: InvoicesApproval[];
  /** The time at which a snoozed work order appears again. */
  visibleAt: string | null;
};

const workIsDone: Partial<Record<WorkOrderStatus, true>> = {
  COMPLETED: true,
  WAITING_FOR_COORDINATOR_APPROVAL: true,
  WAITING_FOR_VM_APPROVAL: true,
  WAITING_FOR_FM_APPROVAL: true,
  AWAITING_PAYMENT: true,
  CLOSED: true,
};

type Options = {
  organizations: ReturnType<typeof createOrganizations>;
  equipment: Equipment[];
  users: User[];
  /** Number of work orders of Copper Kettle Kitchens. */
  count?: number;
};

/** Creates the sample work orders and the records that belong to them. */
export function createWorkOrders({ organizations, equipment, users, count }: Options) {
  const findVendor = createVendors();
  const findUser = (name: string) => users.find(({ username }) => username === name) ?? null;
  const manager = findUser('manager')!;
  const facilities = Object.values(organizations).flatMap((organization) => organization.facilities);

  const create = (source: Source): WorkOrder => {
    const { key, status, category, problem, details } = source;
    const isInHouse = status.startsWith('CLIENT_');
    const isVendorFound = status !== 'OPEN' && !isInHouse;
    const raisedOn = daysAgo(source.age);
    const workOrder = createWorkOrder({
      id: globalId('WorkOrder', key),
      correlationId: `request-${key}`,
      code: `W${90000 - key}`,
      title: problem,
      status,
      raisedOn,
      completedOn: workIsDone[status] ? daysAgo(source.age / 2) : null,
      submittedToMarketplaceAt: isInHouse ? null : raisedOn,
      disputedOn: details.isDisputed ? daysAgo(source.age / 4) : null,
      // The text of a problem contains the name of the equipment.
      equipment:
        equipment.find(
          ({ name, facility }) =>
            facility.code === source.facilityCode && problem.toLowerCase().includes(name.toLowerCase()),
        ) ?? null,
      expectedServiceTimeline: details.timeline ? createTimeline(details.timeline, raisedOn) : null,
      firstVisitSchedulingNotes: details.schedulingNotes ?? null,
      overtimeApprovedBy: details.emergency ? manager : null,
      facility: facilities.find(({ code }) => code === source.facilityCode)!,
      vendor: isVendorFound && !details.isBare ? findVendor(category) : null,
      maintenancePlan: details.plan ? { id: globalId('MaintenancePlan', key) } : null,
      isSuspectedCallback: Boolean(details.callbackOf),
      requestedVendor:
        createVendorMatches('favourites', category).find(({ vendor }) => vendor.name === details.wishedVendor)
          ?.vendor ?? null,
      requestedTeamMember: details.wishedStaff ? findUser(details.wishedStaff) : null,
      assignedUsers: users.filter(({ username }) => details.assignedTo?.includes(username)),
      attachments: createAttachments(source, findUser),
      ...(!details.isBare && {
        title: `${textOrValue(ServiceCategoryStrings, category)}: ${problem}`,
        serviceCategory: category,
        requestType: details.assignedTo || details.wishedStaff ? 'ASSIGN_TO_STAFF_MEMBER' : 'REPAIR',
        ...createIssue(source, findUser),
      }),
      ...(isVendorFound && { opsOwner: findUser('staff'), opsOwnerAssignedAt: raisedOn }),
      ...(details.answer && { isCyov: true, cyovDispatchCount: details.vendorsAsked ?? 1 }),
      ...(details.hold && {
        onHold: true,
        holdReason: details.hold,
        heldOn: daysAgo(details.idleDays ?? source.age / 3),
        holdComments: details.holdComments ?? null,
      }),
      ...(details.cancelledFor && {
        cancelledOn: daysAgo(source.age / 2),
        cancellation: { cancelReason: details.cancelledFor, details: '' },
      }),
    });
    workOrder.vendorDispatch = createDispatch(source, workOrder, findVendor(category));
    workOrder.appointment = createAppointment(source, workOrder);
    workOrder.quoteSets = createQuoteSets(source, workOrder, findVendor, findUser);
    workOrder.clientInvoices = createClientInvoices(source, workOrder);
    if (status === 'AWAITING_PAYMENT' || details.invoicesApprovedBy) {
      const id = globalId('WorkOrderClientInvoicesApproval', key);
      const user = findUser(details.invoicesApprovedBy ?? 'manager')!;
      // Until the payment is due, the newest invoice still needs approval.
      const invoices = workOrder.clientInvoices.slice(status === 'AWAITING_PAYMENT' ? 0 : 1);
      workOrder.clientInvoicesApprovals = [{ id, user, invoices }];
    }
    if (!isInHouse) {
      workOrder.spendApproval = {
        id: globalId('SpendApproval', key),
        approvedAmount: details.raisedSpend ?? '500.00',
        nteRaiseRequestApprovedBy: details.raisedSpend ? manager : null,
        workOrder,
      };
    }
    if (details.hold === 'AWAITING_PARTS') {
      const [earliest, latest] = details.parts ?? [];
      workOrder.sourcingPartsHold = {
        id: globalId('SourcingPartsHold', key),
        partsEstimatedDateStart: earliest === undefined ? null : daysAgo(-earliest),
        partsEstimatedDateEnd: latest === undefined ? null : daysAgo(-latest),
        vendor: workOrder.vendor,
      };
    }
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

  for (const { source, workOrder } of entries) {
    const original = entries.find(({ source: { problem } }) => problem === source.details.callbackOf);
    if (!original || original.workOrder.callbackWorkOrder) continue;
    workOrder.callbackOriginalWorkOrder = original.workOrder;
    original.workOrder.callbackWorkOrder = workOrder;
  }

  const preventativeMaintenances = createPreventativeMaintenances(organizations, users);

  return {
    workOrders: entries.map(({ workOrder }) => workOrder),
    appointments: entries.flatMap(({ workOrder }) => workOrder.appointment ?? []),
    activities: createEach(createActivity),
    internalRequests: createEach((source, workOrder) =>
      createInternalRequest(source, workOrder, preventativeMaintenances),
    ),
    preventativeMaintenances,
  };
}
