import { ClientInvoiceStatus, WorkOrderStatus } from '#/graphql/schema.generated';
import { StatusHelper, WorkOrderStepName } from '../../StatusHelper';

export type ActionTray = 'invoices' | 'triage' | 'assignment';

type WorkOrder = {
  status: WorkOrderStatus;
  cancelledOn: string | null;
  disputedOn: string | null;
  canApproveInvoices: boolean;
  canPayInvoices: boolean;
  canDisputeInvoices: boolean;
  canSubmit: boolean;
  canEditWorkOrder: boolean;
  canCancelWorkOrder: boolean;
  teamMemberAssignments: readonly { canCompleteAssignment: boolean; canReassignAssignment: boolean }[];
};

type Invoices = readonly { status: `${ClientInvoiceStatus}` }[];

export const isPaymentInitiated = (invoices: Invoices): boolean =>
  invoices.some(({ status }) => status === ClientInvoiceStatus.PaymentInitiated);

/** Whether the organization refuses to pay the invoices. What was paid in the end is no longer in dispute. */
export const isDisputed = (workOrder: Pick<WorkOrder, 'status' | 'cancelledOn' | 'disputedOn'>): boolean =>
  workOrder.disputedOn !== null && StatusHelper.getCurrentStepName(workOrder) === WorkOrderStepName.INVOICED;

/** Whatever else than triage the user may do with a work order that waits for it. */
export const hasOtherActions = ({
  canEditWorkOrder,
  canCancelWorkOrder,
}: Pick<WorkOrder, 'canEditWorkOrder' | 'canCancelWorkOrder'>): boolean =>
  canEditWorkOrder || canCancelWorkOrder;

/** The next step that is expected of the user. Invoices come first, even those that are yet to be written. */
export function getActionTray(
  workOrder: WorkOrder,
  invoices: Invoices,
  mayOrganizationPay: boolean,
): ActionTray | undefined {
  const mayPay =
    mayOrganizationPay && (workOrder.canPayInvoices || isPaymentInitiated(invoices) || isDisputed(workOrder));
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
