import {
  ClientInvoiceStatus,
  QuoteSetStatus,
  VendorDispatchRequestStatus,
  WorkOrderHoldReason,
  WorkOrderStatus,
} from '#/graphql/schema.generated';
import { getStatusContent } from './getStatusContent';

type WorkOrder = Parameters<typeof getStatusContent>[0];
type Around = Parameters<typeof getStatusContent>[1];
type Expected = { title: string; subtitle?: RegExp; offer?: string };

const ada = { id: 'ada', firstName: 'Ada', lastName: 'Okafor' };
const now = Date.parse('2026-03-05T12:00:00Z');

const base = {
  status: WorkOrderStatus.NotYetScheduled,
  cancelledOn: null,
  onHold: false,
  holdReason: null,
  holdComments: null,
  internalRequest: null,
  teamMemberAssignments: [],
  vendorDispatch: null,
  cyovDispatchCount: 1,
  disputedOn: null,
};

const getContent = (workOrder: object, around: Partial<Around> = {}) =>
  getStatusContent({ ...base, ...workOrder } as WorkOrder, { now, userId: 'ada', ...around });

const held = (holdReason: WorkOrderHoldReason, workOrder: object = {}) => ({
  onHold: true,
  holdReason,
  ...workOrder,
});
const { AwaitingParts, AwaitingQuoteApprovalFromClient, AwaitingQuoteFromVendor, Other } =
  WorkOrderHoldReason;

const stepContent = { title: 'Awaiting Scheduling', subtitle: /^You will be notified/ };

test.each([
  [
    'parts, even if it is cancelled',
    held(AwaitingParts, { cancelledOn: '2026' }),
    null,
    { title: 'Awaiting Parts', subtitle: /^Parts on order/ },
  ],
  [
    'another reason',
    held(Other, { holdComments: 'Strike' }),
    null,
    { title: 'On Hold', subtitle: /^Reason: Strike$/ },
  ],
  ['an unspecified reason', held(Other), null, { title: 'On Hold' }],
  [
    'the approval of quotes',
    held(AwaitingQuoteApprovalFromClient),
    QuoteSetStatus.Presented,
    { title: 'Needs Quote Approval', subtitle: /^Review quote/, offer: 'quotes' },
  ],
  [
    'the approval of quotes that don’t exist anymore',
    held(AwaitingQuoteApprovalFromClient),
    null,
    stepContent,
  ],
  ['a quote', held(AwaitingQuoteFromVendor), null, { title: 'Awaiting Quote' }],
  [
    'a quote in place of an expired one',
    held(AwaitingQuoteFromVendor),
    QuoteSetStatus.Expired,
    { title: 'Quote(s) Expired', subtitle: /^Let the vendor know/, offer: 'quotes' },
  ],
  [
    'a quote in place of a rejected one',
    held(AwaitingQuoteFromVendor),
    QuoteSetStatus.Rejected,
    { title: 'Spend Denied', subtitle: /^Ada Okafor declined the quote/, offer: 'quotes' },
  ],
  ['a quote that has arrived', held(AwaitingQuoteFromVendor), QuoteSetStatus.Presented, stepContent],
  ['another visit', held(WorkOrderHoldReason.AdditionalVisitRequired), null, stepContent],
  [
    'a reason that the app doesn’t know',
    held('AWAITING_WEATHER' as WorkOrderHoldReason),
    null,
    { title: 'On Hold', subtitle: /^Awaiting weather$/ },
  ],
])('a work order on hold for %s', (_, workOrder, status, { subtitle, ...expected }: Expected) => {
  const content = getContent(workOrder, { quoteSet: status ? { status, rejectedBy: ada } : undefined });
  expect(content).toEqual({ ...expected, subtitle: subtitle && expect.stringMatching(subtitle) });
});

const { Accepted, Active, Declined, Expired, Pending } = VendorDispatchRequestStatus;
const submitted = (cyovDispatchCount: number, ...statuses: VendorDispatchRequestStatus[]) => ({
  status: WorkOrderStatus.Open,
  cyovDispatchCount,
  vendorDispatch: {
    requests: statuses.map((status) => ({ status, expectedAcceptanceAt: '2026-03-05T12:30:00Z' })),
  },
});
const late = Date.parse('2026-03-05T12:31:00Z');

test.each([
  ['accepted or not sent yet', submitted(1, Pending, Accepted), now, undefined],
  ['in time', submitted(1, Accepted, Active), now, { title: 'Awaiting Vendor Acceptance' }],
  ['late', submitted(1, Active), late, { title: 'No Response', offer: 'vendors' }],
  [
    'late, with a status that the app doesn’t know',
    submitted(1, 'REROUTED' as VendorDispatchRequestStatus),
    late,
    { title: 'No Response', offer: 'vendors' },
  ],
  ['expired', submitted(1, Expired), now, { title: 'No Response', offer: 'vendors' }],
  [
    'declined, even if a later request is open',
    submitted(1, Declined, Active),
    late,
    { title: 'Declined', offer: 'vendors' },
  ],
  ['declined a second time', submitted(2, Declined), now, { title: 'Declined' }],
])('the status if the request to the vendor is %s', (_, workOrder, now, expected) => {
  const content = getContent(workOrder, { now });
  expect(content && { ...content, subtitle: undefined }).toEqual(expected);
});

const internal = (closedBy: object | null) => ({ internalRequest: { closedBy } });
const sam = { id: 'sam', firstName: 'Sam', lastName: 'Lee' };
const assignedTo = (id: string) => ({ teamMemberAssignments: [{ assignedUser: { ...sam, id } }] });

test.each<[object, string, string | undefined]>([
  [{ status: WorkOrderStatus.ClientAssigned, ...assignedTo('ada') }, 'Assigned to You', undefined],
  [{ status: WorkOrderStatus.ClientAssigned, ...assignedTo('sam') }, 'Assigned', undefined],
  [
    { status: WorkOrderStatus.ClientResolved, ...assignedTo('sam'), ...internal(ada) },
    'Resolved',
    'Ada Okafor resolved this work order.',
  ],
  [
    { status: WorkOrderStatus.ClientResolved, ...assignedTo('sam') },
    'Resolved',
    'Sam Lee resolved this work order.',
  ],
  [
    {
      status: WorkOrderStatus.ClientResolved,
      teamMemberAssignments: [
        { outcome: null, assignedUser: sam },
        { outcome: 'COMPLETED', assignedUser: ada },
      ],
    },
    'Resolved',
    'Ada Okafor resolved this work order.',
  ],
  [{ status: WorkOrderStatus.ClientResolved }, 'Resolved', undefined],
  [
    { cancelledOn: '2026', ...internal(ada) },
    'Cancelled',
    'Ada Okafor cancelled this work order. Reasons: Duplicate.',
  ],
  [{ cancelledOn: '2026', ...internal(null) }, 'Cancelled', undefined],
  [{ cancelledOn: '2026' }, 'Cancelled', undefined],
])('the status of %j', (workOrder, title, subtitle) => {
  expect(getContent(workOrder, { cancelReason: 'Duplicate' })).toEqual({ title, subtitle });
});

const { Unpaid, PaymentInitiated, Paid } = ClientInvoiceStatus;
const toPay = 'The invoice has been approved, pay the vendor for the work done.';

test.each<[string, object, ClientInvoiceStatus[], string, string | undefined]>([
  [
    'to be approved',
    { status: WorkOrderStatus.WaitingForFmApproval },
    [Unpaid],
    'Needs Payment',
    'Approval Required',
  ],
  ['to be paid', {}, [Paid, Unpaid], 'Needs Payment', toPay],
  ['that can’t be read', {}, [], 'Needs Payment', toPay],
  ['whose payment is being processed', {}, [Paid, PaymentInitiated], 'Needs Payment', 'Payment in process'],
  ['in dispute', { disputedOn: '2026' }, [PaymentInitiated], 'Disputed', undefined],
  [
    'paid after a dispute',
    { disputedOn: '2026', status: WorkOrderStatus.Closed },
    [Paid],
    'Invoice Paid',
    undefined,
  ],
])('the status with invoices %s', (_, workOrder, statuses, title, subtitle) => {
  const invoices = statuses.map((status) => ({ status }));
  const content = getContent({ status: WorkOrderStatus.AwaitingPayment, ...workOrder }, { invoices });
  expect(content).toEqual({ title, subtitle });
});
