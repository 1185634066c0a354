import { getActionTray } from './getActionTray';

const plain: Parameters<typeof getActionTray>[0] = {
  status: 'OPEN',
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
const initiated = [{ status: 'PAYMENT_INITIATED' }] as never;

test.each([
  ['nothing to do', {}, issued, true, undefined],
  ['an invoice to approve', { canApproveInvoices: true }, issued, false, 'invoices'],
  ['an invoice to dispute', { canDisputeInvoices: true }, issued, false, 'invoices'],
  ['an invoice to pay', { canPayInvoices: true }, issued, true, 'invoices'],
  ['an invoice that the organization may not pay', { canPayInvoices: true }, issued, false, undefined],
  ['a payment on its way', {}, initiated, true, 'invoices'],
  [
    'an invoice right without invoices',
    { status: 'CLIENT_TRIAGE', canApproveInvoices: true, canSubmit: true },
    [],
    true,
    undefined,
  ],
  ['triage', { status: 'CLIENT_TRIAGE', canSubmit: true }, [], true, 'triage'],
  [
    'triage by somebody who may only cancel',
    { status: 'CLIENT_TRIAGE', canCancelWorkOrder: true },
    [],
    true,
    'triage',
  ],
  ['triage by somebody who may do nothing', { status: 'CLIENT_TRIAGE' }, [], true, undefined],
  [
    'an assignment to complete',
    { status: 'CLIENT_ASSIGNED', teamMemberAssignments: may(true, false) },
    [],
    true,
    'assignment',
  ],
  [
    'an assignment to pass on',
    { status: 'CLIENT_ASSIGNED', teamMemberAssignments: may(false, true) },
    [],
    true,
    'assignment',
  ],
  [
    'an assignment that a vendor could take over',
    { status: 'CLIENT_ASSIGNED', canSubmit: true },
    [],
    true,
    'assignment',
  ],
  [
    'the assignment of others',
    { status: 'CLIENT_ASSIGNED', teamMemberAssignments: may(false, false) },
    [],
    true,
    undefined,
  ],
] as const)('%s', (_, workOrder, invoices, mayOrganizationPay, tray) => {
  expect(getActionTray({ ...plain, ...workOrder }, invoices, mayOrganizationPay)).toBe(tray);
});
