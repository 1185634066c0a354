import { WorkOrderStatus } from '#/graphql/schema.generated';
import { getInvoiceState, type InvoicedWorkOrder } from './getInvoiceState';

const workOrder: InvoicedWorkOrder = {
  status: WorkOrderStatus.AwaitingPayment,
  disputedOn: null,
  canPayInvoices: false,
  canApproveInvoices: false,
  clientInvoicesApprovals: [{}],
};
const mayPay = { canPayInvoices: true };
const mayApprove = { canApproveInvoices: true };
const disputed = { disputedOn: '2026-03-05' };
const notApproved = { clientInvoicesApprovals: [] };
const waiting = { status: WorkOrderStatus.WaitingForFmApproval };

test.each<[string, Partial<InvoicedWorkOrder>, Parameters<typeof getInvoiceState>[1], string | undefined]>([
  ['to be paid by the user', mayPay, [{ status: 'PAID' }, { status: 'PARTIALLY_PAID' }], 'payable'],
  ['to be paid by others', {}, [{ status: 'UNPAID' }], 'unpaid'],
  ['that couldn’t be loaded', mayPay, null, 'payable'],
  ['whose payment has started', mayPay, [{ status: 'PAID' }, { status: 'PAYMENT_INITIATED' }], 'inProcess'],
  [
    'of which one arrived after the payment',
    {},
    [{ status: 'PAYMENT_INITIATED' }, { status: 'UNPAID' }],
    'unpaid',
  ],
  ['to be approved by others', waiting, [{ status: 'UNPAID' }], 'unapproved'],
  ['to be approved by the user', { ...mayApprove, ...notApproved }, [{ status: 'UNPAID' }], 'unapproved'],
  [
    'that the user can pay, but should approve first',
    { ...mayPay, ...mayApprove, ...notApproved },
    [{ status: 'UNPAID' }],
    'unapproved',
  ],
  ['that a colleague has approved', { ...mayPay, ...mayApprove }, [{ status: 'UNPAID' }], 'payable'],
  ['of which one arrived after the approval', mayApprove, [{ status: 'UNPAID' }], 'unapproved'],
  [
    'whose approvals couldn’t be loaded',
    { ...mayPay, ...mayApprove, clientInvoicesApprovals: null },
    [{ status: 'UNPAID' }],
    'payable',
  ],
  ['that need no approval', { ...mayPay, ...notApproved }, [{ status: 'UNPAID' }], 'payable'],
  ['in dispute', disputed, [{ status: 'UNPAID' }], 'disputed'],
  [
    'to be approved after a resolved dispute',
    { ...disputed, ...mayApprove, ...notApproved },
    [{ status: 'UNPAID' }],
    'unapproved',
  ],
  ['whose dispute is resolved', { ...disputed, ...mayPay }, [{ status: 'UNPAID' }], 'payable'],
  ['whose payment has started after a dispute', disputed, [{ status: 'PAYMENT_INITIATED' }], 'inProcess'],
  ['paid after a dispute', { ...disputed, status: WorkOrderStatus.Closed }, [{ status: 'PAID' }], undefined],
  ['of cancelled work', { ...mayPay, cancelledOn: '2026-03-05' }, [{ status: 'UNPAID' }], undefined],
])('the state of invoices %s', (_, details, invoices, state) => {
  expect(getInvoiceState({ ...workOrder, ...details }, invoices)).toBe(state);
});
