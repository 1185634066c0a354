import type { ReactElement, ReactNode } from 'react';
import { Text } from '#/components/Text';
import { DateHelper } from '#/formatting/DateHelper';
import { fromGlobalId, isGlobalId } from '#/graphql/globalIds';
import type { ActivityFeedEntryEntryType } from '#/graphql/schema.generated';
import { getFullName } from '#/session/getFullName';
import { ActivityFeedEntryStrings as texts } from '#/strings/ActivityFeedEntryStrings';
import { format } from '#/strings/StringTable';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import type { WorkOrder_ClientInvoiceFragment } from '#/workOrders/details/workOrderFragments.generated';
import type {
  Facility_ActivityFeedEntry_SummaryFragment,
  Facility_ActivityFeedEntry_WorkOrderFragment,
} from './ActivityFeedEntryItem.generated';
import { InvoiceSummary, QuoteSummary } from './summaries';

/** The data and callbacks that all entries of a feed share. */
export type FeedContext = {
  workOrder: Pick<Facility_ActivityFeedEntry_WorkOrderFragment, 'facility' | 'vendor' | 'requestorName'>;
  quotes: readonly QuoteFragmentFragment[];
  invoices: readonly WorkOrder_ClientInvoiceFragment[];
  onQuoteSelected(quote: QuoteFragmentFragment): void;
  onInvoiceSelected(invoice: WorkOrder_ClientInvoiceFragment): void;
};

type Amount = number | string;

/** The additional values of an entry. Each kind of entry has some of them. */
type Parameters = {
  notes?: string | null;
  assignee_first_name?: string | null;
  assignee_last_name?: string | null;
  facility_name?: string | null;
  reason?: string | null;
  comment?: string | null;
  invoice?: { code: string; total: Amount | null } | null;
  quote?: { id: Amount; price: Amount } | null;
  quote_feedback?: { feedback_type?: string | null; comment?: string | null } | null;
  scheduled_for_start?: string | null;
  scheduled_for_end?: string | null;
};

type Entry = FeedContext & {
  feedEntry: Facility_ActivityFeedEntry_SummaryFragment;
  /** Undefined if the service's JSON is invalid. */
  parameters: Parameters | undefined;
  formatMoney(amount: Amount): string;
};

type Piece = string | ReactElement;

export type FeedIcon = 'critical' | 'success' | 'message' | 'default';

type Kind = {
  icon: FeedIcon;
  /** Returns the entry's title. If it is undefined, because a value is missing, the service's own text is shown. */
  getTitle?(entry: Entry): string | Piece[] | undefined;
  /** Returns the content of the box below the title. */
  getDetails?(entry: Entry): ReactNode;
};

/** Fills the placeholders in a text. Returns undefined if one of the pieces is missing. */
function fill(text: string, ...pieces: (Piece | undefined)[]): string | Piece[] | undefined {
  const present = pieces.filter((piece) => piece !== undefined);
  return present.length === pieces.length ? format(text, ...present) : undefined;
}

const bold = (text: string | null | undefined) => <Text fontWeight="bold">{text}</Text>;

type Named = { firstName?: string | null; lastName?: string | null };

/** Returns "Jane D.", or undefined without a user. Empty for a user without names, so that the entry has a title. */
function nameOf(user: Named | null | undefined): Piece | undefined {
  if (!user) return undefined;
  const [initial] = user.lastName ?? '';
  return bold([user.firstName, initial && `${initial.toUpperCase()}.`].filter(Boolean).join(' '));
}

/** Returns the name of the user who caused the event. */
const doer = ({ feedEntry: { triggeredBy } }: Entry) => nameOf(triggeredBy);

const getAssignee = ({ parameters }: Entry): Named | undefined =>
  parameters && { firstName: parameters.assignee_first_name, lastName: parameters.assignee_last_name };

const Comment = ({ children }: { children: string | null | undefined }) => (
  <Text style={{ padding: 8 }}>{children}</Text>
);

const getNotes = ({ parameters }: Entry) => <Comment>{parameters?.notes}</Comment>;

const fillAssignment = (text: string) => (entry: Entry) => {
  const assignee = getAssignee(entry);
  const name = assignee && getFullName(assignee);
  return name ? fill(text, bold(name), bold(entry.parameters?.facility_name), doer(entry)) : undefined;
};

/** Fills a text with the time window of a visit, in the facility's time zone. */
const fillWindow =
  (sameDay: string, overnight: string) =>
  ({ parameters, workOrder: { facility } }: Entry) => {
    const write = (time: string | null | undefined, pattern: string) =>
      (facility.timezone &&
        DateHelper.getMomentFromString(time).inTimeZone(facility.timezone).format(pattern)) ||
      undefined;
    const [start, end] = [parameters?.scheduled_for_start, parameters?.scheduled_for_end];
    const [startDay, endDay] = [write(start, 'MMM D'), write(end, 'MMM D')];
    const [from, to] = [write(start, 'h:mm a z'), write(end, 'h:mm a z')];
    return startDay === endDay
      ? fill(sameDay, from, to, startDay)
      : fill(overnight, from, startDay, to, endDay);
  };

function getInvoice({ parameters, invoices, onInvoiceSelected }: Entry) {
  if (!parameters?.invoice) return null;
  const { code } = parameters.invoice;
  const invoice = invoices.find((candidate) => candidate.code === code);
  return (
    <InvoiceSummary
      invoice={parameters.invoice}
      onPress={invoice?.pdfUrl ? () => onInvoiceSelected(invoice) : undefined}
    />
  );
}

/** Finds the quote by its number, because the entry doesn't have the quote's full id. */
function getQuote({ parameters, quotes, onQuoteSelected }: Entry) {
  const quote = quotes.find(
    ({ id }) => isGlobalId(id) && String(fromGlobalId(id)) === String(parameters?.quote?.id),
  );
  return <QuoteSummary quote={quote} onPress={onQuoteSelected} />;
}

const feedbackTexts: Record<string, string> = {
  change_scope: texts.quoteFeedbackChangeScope,
  clarify_scope: texts.quoteFeedbackClarifyScope,
  clarify_price: texts.quoteFeedbackClarifyPrice,
};

/** The kinds of entries with their own icon or title. All others have a default icon and the service's text. */
const entryKinds: { [Type in `${ActivityFeedEntryEntryType}`]?: Kind } = {
  TEAM_MEMBER_ASSIGNMENT_MARKED_AS_UNRESOLVED: {
    icon: 'critical',
    getTitle: (entry) => fill(texts.assignmentMarkedUnresolved, nameOf(getAssignee(entry))),
    getDetails: getNotes,
  },
  TEAM_MEMBER_ASSIGNMENT_MARKED_AS_COMPLETED: {
    icon: 'success',
    getTitle: (entry) => entry.parameters && fill(texts.assignmentMarkedComplete, doer(entry)),
    getDetails: getNotes,
  },
  WORK_ORDER_ASSIGNED_TO_TEAM_MEMBER: {
    icon: 'success',
    getTitle: fillAssignment(texts.assignedToTeamMember),
  },
  WORK_ORDER_REASSIGNED_TO_TEAM_MEMBER: {
    icon: 'success',
    getTitle: fillAssignment(texts.reassignedToTeamMember),
  },
  WORK_ORDER_SUBMITTED: {
    icon: 'success',
    getTitle: (entry) => fill(texts.workOrderSubmitted, doer(entry)),
  },
  WORK_ORDER_SENT_FOR_TRIAGE: {
    icon: 'success',
    getTitle: (entry) => {
      const isAnonymous = entry.feedEntry.triggeredBy?.profile?.isAnonymous;
      const { requestorName } = entry.workOrder;
      const requestor = requestorName ? bold(requestorName) : undefined;
      return fill(texts.sentForTriage, isAnonymous ? requestor : doer(entry));
    },
  },
  ENTRY_TYPE_WORK_ORDER_CLIENT_REJECTED: {
    icon: 'critical',
    getTitle: (entry) => entry.parameters && fill(texts.clientWorkOrderRejected, doer(entry)),
    getDetails: ({ parameters }) => <Comment>{parameters?.reason}</Comment>,
  },
  WORK_ORDER_PLACED_ON_HOLD: { icon: 'critical' },
  WORK_ORDER_REMOVED_FROM_HOLD: { icon: 'success', getTitle: () => texts.workOrderRemovedFromHold },
  WORK_ORDER_SCHEDULED: {
    icon: 'success',
    getTitle: fillWindow(texts.workOrderScheduled, texts.workOrderScheduledOvernight),
  },
  WORK_ORDER_RESCHEDULED: {
    icon: 'critical',
    getTitle: fillWindow(texts.workOrderRescheduled, texts.workOrderRescheduledOvernight),
  },
  WORK_ORDER_STATUS_UPDATE_CREATED: {
    icon: 'message',
    getTitle: (entry) => fill(`{0} ${texts.statusUpdateFromTavo}`, doer(entry)),
    getDetails: ({ feedEntry }) => <Comment>{feedEntry.defaultMessage}</Comment>,
  },
  WORK_ORDER_COMPLETED: {
    icon: 'success',
    getTitle: ({ workOrder: { vendor } }) =>
      fill(`{0} ${texts.workOrderCompleted}`, vendor ? bold(vendor.name) : undefined),
  },
  WORK_ORDER_MOVED_BACK_TO_AWAITING_COMPLETION: {
    icon: 'critical',
    getTitle: (entry) => fill(`{0} ${texts.movedBackToAwaitingCompletionMessage}`, doer(entry)),
  },
  WORK_ORDER_CANCELLED: {
    icon: 'critical',
    getTitle: ({ parameters }) =>
      parameters?.reason
        ? fill(`${texts.workOrderCancelled} ({0})`, parameters.reason)
        : parameters && texts.workOrderCancelled,
  },
  WORK_ORDER_UNCANCELLED: { icon: 'success', getTitle: () => texts.workOrderRestored },
  CLIENT_INVOICE_CREATED: {
    icon: 'success',
    getTitle: ({ parameters }) => (parameters?.invoice ? texts.workOrderInvoiced : undefined),
    getDetails: getInvoice,
  },
  CLIENT_ADJUSTMENT_INVOICE_CREATED: {
    icon: 'success',
    getTitle: ({ parameters }) => (parameters?.invoice ? texts.adjustmentInvoiceSubmitted : undefined),
    getDetails: getInvoice,
  },
  WORK_ORDER_CLIENT_INVOICES_APPROVED: {
    icon: 'success',
    getTitle: (entry) => fill(`{0} ${texts.invoiceApproved}`, doer(entry)),
  },
  WORK_ORDER_PAID_IN_FULL: { icon: 'success', getTitle: () => texts.workOrderPaidInFull },
  WORK_ORDER_DISPUTED: { icon: 'critical' },
  WORK_ORDER_DISPUTE_RESOLVED: {
    icon: 'success',
    getTitle: (entry) =>
      entry.parameters &&
      fill(texts.invoiceDisputeResolvedMessage, doer(entry), bold(entry.parameters.comment)),
  },
  QUOTE_PUBLISHED: {
    icon: 'success',
    getTitle: ({ parameters }) => (parameters?.quote ? texts.quoteReceived : undefined),
    getDetails: getQuote,
  },
  QUOTE_APPROVED: {
    icon: 'success',
    getTitle: (entry) => {
      const { parameters, formatMoney } = entry;
      if (!parameters?.quote) return undefined;
      return fill(`{0} ${format(texts.quoteApproved, formatMoney(parameters.quote.price))}`, doer(entry));
    },
    getDetails: getQuote,
  },
  QUOTE_FEEDBACK_SUBMITTED: {
    icon: 'success',
    getTitle: (entry) => {
      const { feedback_type, comment } = entry.parameters?.quote_feedback ?? {};
      const text = feedbackTexts[feedback_type ?? ''];
      return text && comment ? fill(text, doer(entry), comment) : undefined;
    },
  },
};

/** Returns the icon, the title and the details of an entry. */
export function describeEntry(
  feedEntry: Entry['feedEntry'],
  context: Omit<Entry, 'feedEntry' | 'parameters'>,
) {
  const { icon, getTitle, getDetails } = entryKinds[feedEntry.entryType] ?? { icon: 'default' };
  const entry = { ...context, feedEntry, parameters: readParameters(feedEntry.parameters) };
  const title = getTitle?.(entry);
  return { icon, title: title ?? feedEntry.defaultMessage, details: title && getDetails?.(entry) };
}

export function readParameters(json: string | null | undefined): Parameters | undefined {
  try {
    const parameters: unknown = JSON.parse(json ?? '');
    return parameters && typeof parameters === 'object' ? parameters : undefined;
  } catch {
    return undefined;
  }
}
