/*
 * Answers the queries for work orders, derives the fields that their records don't store, and
 * snoozes entries. The list query passes each record through isWanted, sorts the matches with
 * sortKeys and wraps them as a connection. Lookups by id go through getWorkOrdersOf instead, which
 * keeps to the organizations that the user is a member of. Records come from the request's
 * context, and snoozing changes them in place.
 */
import { CancelWorkOrderScreenStrings } from '#/strings/CancelWorkOrderScreenStrings';
import { textOrValue } from '#/strings/StringTable';
import { daysAgo } from '../clock';
import { sort, toConnection } from '../connections';
import type { Context } from '../context';
import { hasOpenInvoices, isApproved, isOpen } from '../data/invoices';
import { isTimelineValid } from '../data/timelines';
import type { Cancellation, WorkOrder } from '../data/workOrders';
import { isAsWanted, isMember, isOneOf, isSnoozed, passesMenuFilters, urgencyKeys } from '../filters';
import { canWithWorkOrder } from '../permissions';
import type { ClientWorkOrderStatus, QueryWorkOrdersArgs, Resolvers } from '../schema.generated';
import { getFileUrl } from '../storage';

/**
 * Several internal statuses share one client status; OPEN and ASSIGNED both become CREATED, for
 * example. The Record type makes the compiler demand an entry for each status. getClientStatus
 * looks at cancelledOn first, so a cancelled work order that still has the status OPEN gives null,
 * not CREATED.
 */
const statusForClient: Record<WorkOrder['status'], ClientWorkOrderStatus | null> = {
  CLIENT_TRIAGE: 'TRIAGE',
  CLIENT_ASSIGNED: 'ASSIGNED_TO_TEAM_MEMBER',
  CLIENT_RESOLVED: 'RESOLVED',
  CLIENT_REJECTED: 'REJECTED',
  OPEN: 'CREATED',
  ASSIGNED: 'CREATED',
  NOT_YET_SCHEDULED: 'SCHEDULING',
  NOT_YET_SCANNED: 'SCHEDULED',
  NOT_YET_COMPLETED: 'SCHEDULED',
  COMPLETED: 'COMPLETED',
  WAITING_FOR_COORDINATOR_APPROVAL: 'COMPLETED',
  WAITING_FOR_VM_APPROVAL: 'COMPLETED',
  WAITING_FOR_FM_APPROVAL: 'INVOICED',
  AWAITING_PAYMENT: 'INVOICED',
  CLOSED: 'PAID',
  CANCELLED: null,
};

/** A cancelled work order has no client status, so that it leaves the lists that filter by status. */
const getClientStatus = ({ status, cancelledOn }: WorkOrder) =>
  cancelledOn ? null : statusForClient[status];

/** Whether a vendor hasn't reported the result of a visit half a day after its end. */
const isOverdue = ({ status, appointment, onHold, cancelledOn }: WorkOrder): boolean =>
  (status === 'NOT_YET_SCANNED' || status === 'NOT_YET_COMPLETED') &&
  !onHold &&
  !cancelledOn &&
  appointment !== null &&
  !appointment.fulfilledAt &&
  appointment.endsAt < daysAgo(0.5);

/** Whether every word of the query occurs in the work order's code, title, facility or vendor. */
function matchesText(
  { code, title, facility, vendor }: WorkOrder,
  query: string | null | undefined,
): boolean {
  // The line breaks keep a word from matching across two fields, because the words are split at
  // whitespace and contain none. With the code "A1" and the title "2 doors", the word "a12" finds
  // nothing. A missing vendor adds only an empty line.
  const text = [code, title, facility.name, vendor?.name].join('\n').toLowerCase();
  // Without a query there are no words, and every() is true for an empty list, so the work order
  // passes. Spaces around the query produce empty words, which occur in any text.
  const words = query?.toLowerCase().split(/\s+/) ?? [];
  return words.every((word) => text.includes(word));
}

/**
 * A work order must pass all conditions, since they are joined with &&. The text search comes last
 * and runs only for work orders that passed the rest. A missing or empty list of assigned users
 * doesn't restrict the result; otherwise one matching user is enough.
 */
function isWanted(workOrder: WorkOrder, filters: QueryWorkOrdersArgs, { user }: Context): boolean {
  const { facility, assignedUsers, quoteSets } = workOrder;
  // Disputes and approvals count only together with open invoices. A work order with a dispute
  // date but no open invoice is therefore treated as not disputed.
  const needsPayment = hasOpenInvoices(workOrder);
  // This is the id of a client organization, not a flag. It must match the facility's
  // organization, and at least one quote set must be presented or selected.
  const quoteFor = filters.hasActionableQuoteForClient;
  const hasActionableQuote = quoteSets.some(({ status }) => status === 'PRESENTED' || status === 'SELECTED');
  return (
    passesMenuFilters(workOrder, user, {
      organizationId: filters.facility_Organization,
      facilityIds: filters.facility_In,
      isEmergency: filters.overtimeApproved,
      categories: filters.serviceCategory,
    }) &&
    isAsWanted(filters.facility, facility.id) &&
    isAsWanted(filters.equipment, workOrder.equipment?.id ?? '') &&
    isAsWanted(filters.isMaintenancePlan, workOrder.maintenancePlan !== null) &&
    isOneOf(filters.status_In, workOrder.status) &&
    isOneOf(filters.clientStatus_In, getClientStatus(workOrder)) &&
    isAsWanted(filters.onHold, workOrder.onHold) &&
    isOneOf(filters.holdReason_In, workOrder.holdReason) &&
    isAsWanted(filters.isCancelled, workOrder.cancelledOn !== null) &&
    isOneOf(filters.expectedServiceTimeline_In, workOrder.expectedServiceTimeline?.key) &&
    (!filters.assignedUserIds?.length ||
      assignedUsers.some(({ id }) => filters.assignedUserIds?.includes(id))) &&
    (!quoteFor || (hasActionableQuote && facility.clientOrganization.id === quoteFor)) &&
    isAsWanted(filters.needsPayment, needsPayment) &&
    isAsWanted(filters.isDisputed, needsPayment && workOrder.disputedOn !== null) &&
    isAsWanted(filters.invoicesApproved, needsPayment && isApproved(workOrder)) &&
    isAsWanted(filters.isOverdueForCompletion, isOverdue(workOrder)) &&
    isAsWanted(filters.isSnoozed, isSnoozed(workOrder)) &&
    matchesText(workOrder, filters.query)
  );
}

/** Returns the work orders that the user may see. */
export const getWorkOrdersOf = ({ records, user }: Context): WorkOrder[] =>
  records.workOrders.filter(({ facility }) => isMember(user, facility.clientOrganization));

/** Returns the work order with this id, if the user may see it. */
export const findWorkOrder = (id: string, context: Context): WorkOrder | undefined =>
  getWorkOrdersOf(context).find((workOrder) => workOrder.id === id);

/** Returns the reason in the user's own words, or else the label of the reason that the user chose. */
export const describeCancellation = ({ cancelReason, details }: Cancellation): string =>
  details || textOrValue(CancelWorkOrderScreenStrings, cancelReason);

/** Returns the photos of a record from their keys in the storage. */
export const getImages = ({ id }: { id: string }, keys: string[], origin?: string) =>
  keys.map((key) => ({ id: btoa(`Image:${id}:${key}`), url: getFileUrl(key, origin) }));

const sortKeys = {
  // The urgency keys read the work order from a property of their argument, so it is wrapped in an
  // object here.
  overtimeApproved: (workOrder: WorkOrder) => urgencyKeys.overtimeApproved({ workOrder }),
  criticalCategories: (workOrder: WorkOrder) => urgencyKeys.criticalCategories({ workOrder }),
  raisedOn: ({ raisedOn }: WorkOrder) => raisedOn,
  createdAt: ({ raisedOn }: WorkOrder) => raisedOn,
  // Searches from the end, so this is the oldest open invoice only while the list is kept newest
  // first. Without an open invoice, the key is null.
  firstUnpaidInvoiceIssueDate: ({ clientInvoices }: WorkOrder) =>
    clientInvoices.findLast(isOpen)?.issuedAt ?? null,
  // Relies on the newest note being at the front of the list.
  mostRecentNotes: ({ notes }: WorkOrder) => notes[0]?.createdAt ?? null,
};

export const workOrderResolvers: Resolvers = {
  Query: {
    workOrders(_, filters, context) {
      const wanted = context.records.workOrders.filter((workOrder) => isWanted(workOrder, filters, context));
      return toConnection(sort(wanted, filters.orderBy, sortKeys), filters);
    },
    // An unknown id and a work order of another organization both give null, so the response
    // doesn't tell them apart.
    workOrder: (_, { id }, context) => findWorkOrder(id, context) ?? null,
    // Gives an empty connection if the work order isn't found or has no cancellation. A work order
    // holds at most one, so its id can be derived: "W1" gives "W1:cancellation".
    workOrderCancellationDetail(_, { workOrder: id }, context) {
      const cancellation = findWorkOrder(id, context)?.cancellation;
      if (!cancellation) return toConnection([]);
      const { cancelReason } = cancellation;
      const cancelReasonDisplay = describeCancellation(cancellation);
      return toConnection([{ id: `${id}:cancellation`, cancelReason, cancelReasonDisplay }]);
    },
  },
  ExpectedServiceTimelineType: { isValid: isTimelineValid },
  WorkOrderNode: {
    clientStatus: getClientStatus,
    currency: ({ facility }) => facility.clientOrganization.billingInformation.currency,
    images: (workOrder, _, { origin }) => getImages(workOrder, workOrder.images, origin),
    comments: () => [],
    expenseType: () => 'OPEX',
    firstVisitExpectedArrivalTime: ({ expectedServiceTimeline }) =>
      expectedServiceTimeline?.expectedArrivalTimestamp ?? null,
    isCallback: ({ callbackOriginalWorkOrder }) => callbackOriginalWorkOrder !== null,
    currentEscalations: ({ escalations }) => escalations.filter(({ resolvedAt }) => !resolvedAt),
    can: (workOrder, { perform }, { user }) => canWithWorkOrder(user, workOrder, perform),
  },
  Mutation: {
    // The id may belong to a work order or to an activity; work orders are searched first.
    snooze(_, { input }, { records, user }) {
      const entry =
        records.workOrders.find(({ id }) => id === input.entityId) ??
        records.activities.find(({ id }) => id === input.entityId);
      // An activity points to its work order, while a work order has no such property. Either way,
      // access depends on the organization of the work order's facility.
      const workOrder = entry && ('workOrder' in entry ? entry.workOrder : entry);
      if (!workOrder || !isMember(user, workOrder.facility.clientOrganization)) return { ok: false };
      // The date goes on the entry that was found, so snoozing an activity leaves its work order's
      // own date alone. This must stay behind the membership check.
      entry.visibleAt = input.visibleAt;
      return { ok: true };
    },
  },
};
