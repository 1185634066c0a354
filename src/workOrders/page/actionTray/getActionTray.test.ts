import { WorkOrderStatus } from '#/graphql/schema.generated';
import { getActionTray } from './getActionTray';

const plain: Parameters<typeof getActionTray>[0] = {
  status: WorkOrderStatus.Open,
  cancelledOn: null,
  disputedOn: null,
  canApproveInvoices: false,
  canPayInvoices: false,
  canDisputeInvoices: false,
  canSubmit: false,
  canEditWorkOrder: false,
  canCancelWorkOrder: false,
  teamMemberAssignments: [],
};
const may = (canCompleteAssignment: boolean, canReassignAssignment: boolean) => [
  { canCompleteAssignment, canReassignAssignment },
];
const issued = [{ status: 'ISSUED' }] as never;
const disputed = { status: WorkOrderStatus.AwaitingPayment, disputedOn: '2026' };
const initiated = [{ status: 'PAYMENT_INITIATED' }] as never;

test.each([
  ['nothing to do', {}, issued, true, undefined],
  ['an invoice to approve', { canApproveInvoices: true }, issued, false, 'invoices'],
  ['an invoice to dispute', { canDisputeInvoices: true }, issued, false, 'invoices'],
  ['an invoice to pay', { canPayInvoices: true }, issued, true, 'invoices'],
  ['an invoice that the organization may not pay', { canPayInvoices: true }, issued, false, undefined],
  ['a payment that is being processed', {}, initiated, true, 'invoices'],
  ['a disputed invoice', disputed, issued, true, 'invoices'],
  ['a disputed invoice that the organization may not pay', disputed, issued, false, undefined],
  [
    'an invoice that was paid after a dispute',
    { ...disputed, status: WorkOrderStatus.Closed },
    issued,
    true,
    undefined,
  ],
  [
    'a user who may approve invoices, but there are none',
    { status: WorkOrderStatus.ClientTriage, canApproveInvoices: true, canSubmit: true },
    [],
    true,
    undefined,
  ],
  ['triage', { status: WorkOrderStatus.ClientTriage, canSubmit: true }, [], true, 'triage'],
  [
    'triage by somebody who may only cancel',
    { status: WorkOrderStatus.ClientTriage, canCancelWorkOrder: true },
    [],
    true,
    'triage',
  ],
  ['triage by somebody who may do nothing', { status: WorkOrderStatus.ClientTriage }, [], true, undefined],
  [
    'an assignment to complete',
    { status: WorkOrderStatus.ClientAssigned, teamMemberAssignments: may(true, false) },
    [],
    true,
    'assignment',
  ],
  [
    'an assignment to pass on',
    { status: WorkOrderStatus.ClientAssigned, teamMemberAssignments: may(false, true) },
    [],
    true,
    'assignment',
  ],
  [
    'an assignment that a vendor could take over',
    { status: WorkOrderStatus.ClientAssigned, canSubmit: true },
    [],
    true,
    'assignment',
  ],
  [
    'an assignment of somebody else',
    { status: WorkOrderStatus.ClientAssigned, teamMemberAssignments: may(false, false) },
    [],
    true,
    undefined,
  ],
] as const)('the tray for %s', (_, workOrder, invoices, mayOrganizationPay, tray) => {
  expect(getActionTray({ ...plain, ...workOrder }, invoices, mayOrganizationPay)).toBe(tray);
});
