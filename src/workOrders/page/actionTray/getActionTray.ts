import { ClientInvoiceStatus, WorkOrderStatus } from '#/graphql/schema.generated';
import { getInvoiceState, type InvoicedWorkOrder, type Invoices } from '../../getInvoiceState';

export type ActionTray = 'invoices' | 'triage' | 'assignment';

type WorkOrder = InvoicedWorkOrder & {
  canDisputeInvoices: boolean;
  canSubmit: boolean;
  canEditWorkOrder: boolean;
  canCancelWorkOrder: boolean;
  teamMemberAssignments: readonly { canCompleteAssignment: boolean; canReassignAssignment: boolean }[];
};

const isPaymentInitiated = (invoices: Invoices): boolean =>
  invoices.some(({ status }) => status === ClientInvoiceStatus.PaymentInitiated);

/** Whether the user may do more with the work order than triage it. */
export const hasOtherActions = ({
  canEditWorkOrder,
  canCancelWorkOrder,
}: Pick<WorkOrder, 'canEditWorkOrder' | 'canCancelWorkOrder'>): boolean =>
  canEditWorkOrder || canCancelWorkOrder;

/** Returns the tray for the next step. Users who decide on invoices get no other tray, even if there are none yet. */
export function getActionTray(
  workOrder: WorkOrder,
  invoices: Invoices,
  mayOrganizationPay: boolean,
): ActionTray | undefined {
  const mayPay =
    mayOrganizationPay &&
    (workOrder.canPayInvoices ||
      isPaymentInitiated(invoices) ||
      getInvoiceState(workOrder, invoices) === 'disputed');
  if (mayPay || workOrder.canApproveInvoices || workOrder.canDisputeInvoices) {
    return invoices.length > 0 ? 'invoices' : undefined;
  }
  if (workOrder.status === WorkOrderStatus.ClientTriage) {
    return workOrder.canSubmit || hasOtherActions(workOrder) ? 'triage' : undefined;
  }
  if (workOrder.status === WorkOrderStatus.ClientAssigned) {
    const mayAct = workOrder.teamMemberAssignments.some(
      ({ canCompleteAssignment, canReassignAssignment }) => canCompleteAssignment || canReassignAssignment,
    );
    return mayAct || workOrder.canSubmit ? 'assignment' : undefined;
  }
  return undefined;
}
