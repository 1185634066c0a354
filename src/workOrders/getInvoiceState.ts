import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { type ClientInvoiceStatus, WorkOrderStatus } from '#/graphql/schema.generated';
import { isSettled } from '#/quotes/invoices/invoices';
import { ClientInvoiceListScreenStrings } from '#/strings/ClientInvoiceListScreenStrings';
import { format } from '#/strings/StringTable';
import { StatusHelper, WorkOrderStepName } from './StatusHelper';

/** The fields that determine the state of a work order's invoices. */
export type InvoicedWorkOrder = {
  status: WorkOrderStatus;
  cancelledOn?: string | null;
  disputedOn: string | null;
  canPayInvoices: boolean;
  canApproveInvoices: boolean;
  clientInvoicesApprovals: readonly object[] | null;
};

export type Invoices = readonly { status: `${ClientInvoiceStatus}` }[];

/**
 * - `inProcess`: the payment has started
 * - `disputed`: nobody can pay until the dispute is resolved
 * - `unapproved`: somebody has to approve the invoices first
 * - `payable`: the user can pay the invoices
 * - `unpaid`: somebody else pays the invoices
 */
export type InvoiceState = 'inProcess' | 'disputed' | 'unapproved' | 'payable' | 'unpaid';

/**
 * Returns what happens next with the invoices, or undefined if the work order doesn't wait for a payment. Every screen
 * that shows this state calls this function, so that all of them say the same.
 */
export function getInvoiceState(
  workOrder: InvoicedWorkOrder,
  invoices: Invoices | null | undefined,
): InvoiceState | undefined {
  const { status, disputedOn, canPayInvoices, canApproveInvoices, clientInvoicesApprovals } = workOrder;
  if (StatusHelper.getCurrentStepName(workOrder) !== WorkOrderStepName.INVOICED) return undefined;
  if (invoices?.length && invoices.every(isSettled)) return 'inProcess';
  // The service may let the user approve the invoices although a colleague already has. If the user can also pay, the
  // service accepts that approval. Otherwise, an invoice may have arrived after it.
  const isApproved = canPayInvoices && clientInvoicesApprovals?.length !== 0;
  if (canApproveInvoices && !isApproved) return 'unapproved';
  // The service may keep the date of a resolved dispute. But a dispute blocks the payment, so if the user can pay, the
  // dispute is resolved.
  if (disputedOn && !canPayInvoices) return 'disputed';
  if (status === WorkOrderStatus.WaitingForFmApproval) return 'unapproved';
  return canPayInvoices ? 'payable' : 'unpaid';
}

/** Returns a text with the date of the dispute, or undefined if there is no open dispute. */
export const describeDispute = (workOrder: InvoicedWorkOrder, invoices?: Invoices): string | undefined =>
  getInvoiceState(workOrder, invoices) === 'disputed'
    ? format(
        ClientInvoiceListScreenStrings.disputedInvoiceButtonText,
        formatTimestamp(workOrder.disputedOn, TimestampFormat.DATE),
      )
    : undefined;
