import { getNodesFromConnection } from '#/graphql/connections';
import type { Once } from '#/screen/changeRequests';
import {
  Facility_ClientInvoicesScreen_GetInvoicesDocument as GetInvoices,
  Facility_ClientInvoicesScreen_GetWorkOrderDocument as GetWorkOrder,
} from './ClientInvoicesScreen.generated';
import { isSettled } from './invoices';

type Item = { id: string };

/**
 * Approves the invoices of a work order once. Approvals have no time, so only one that isn't in `earlierApprovals` counts
 * as new. With `readExisting`, the guard would also wait for approvals of other work orders.
 */
export const invoiceApprovalOnce = (
  workOrderId: string,
  invoices: readonly Item[],
  earlierApprovals: readonly Item[],
): Once => ({
  // The service approves all invoices of the work order. If another invoice has arrived, it needs another approval.
  content: [workOrderId, ...invoices.map(({ id }) => id).sort()],
  async isAlreadySaved(ask, { isOwn }) {
    const { workOrder } = await ask(GetWorkOrder, { workOrderId }, ['workOrder.clientInvoicesApprovals.id']);
    const earlierIds = earlierApprovals.map(({ id }) => id);
    const approvals = workOrder?.clientInvoicesApprovals ?? [];
    return approvals.some(({ id, user }) => !earlierIds.includes(id) && isOwn(user, null));
  },
});

/** Finds out whether a payment was saved if its response gets lost. `usePayment` prevents a second payment. */
export const paymentOnce = (workOrderId: string): Once => ({
  // Makes each press a new payment, so that the app sends it without waiting for the last one.
  content: Date.now(),
  async isAlreadySaved(ask) {
    const { clientInvoices } = await ask(GetInvoices, { workOrderId }, ['clientInvoices.edges.node.status']);
    const invoices = getNodesFromConnection(clientInvoices) ?? [];
    return invoices.length > 0 && invoices.every(isSettled);
  },
});
