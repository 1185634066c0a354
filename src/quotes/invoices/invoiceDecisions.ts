import { getNodesFromConnection } from '#/graphql/connections';
import type { Once } from '#/screen/changeRequests';
import {
  Facility_ClientInvoicesScreen_GetInvoicesDocument as GetInvoices,
  Facility_ClientInvoicesScreen_GetWorkOrderDocument as GetWorkOrder,
} from './ClientInvoicesScreen.generated';
import { isSettled } from './invoices';

type Item = { id: string };

/**
 * Approves the invoices of a work order once. An approval has no time, so pass the earlier ones. Otherwise, an earlier
 * approval by the same user could be taken for this one.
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
  // Differs for each attempt. So the app sends the payment at once, without asking about an earlier one first. The time
  // limit in `usePayment` relies on that, because it starts when the user presses the button.
  content: Date.now(),
  async isAlreadySaved(ask) {
    const { clientInvoices } = await ask(GetInvoices, { workOrderId }, ['clientInvoices.edges.node.status']);
    const invoices = getNodesFromConnection(clientInvoices) ?? [];
    return invoices.length > 0 && invoices.every(isSettled);
  },
});
