import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrder_ClientInvoiceFragment } from '#/workOrders/details/workOrderFragments.generated';
import { WorkOrderStepName } from '../../StatusHelper';
import { isDisputed, isPaymentInitiated } from './getActionTray';
import { Tray } from './Tray';

type Props = {
  workOrder: Parameters<typeof isDisputed>[0];
  invoices: readonly WorkOrder_ClientInvoiceFragment[];
  onShowInvoices(): void;
};

const strings = WorkOrderScreenStrings;

const getOldest = (invoices: Props['invoices']) =>
  [...invoices].sort((a, b) => ((a.issuedAt ?? '') < (b.issuedAt ?? '') ? -1 : 1))[0];

function getLabel(workOrder: Props['workOrder'], invoices: Props['invoices']): string {
  if (isDisputed(workOrder)) return WorkOrderStepName.DISPUTED;
  return isPaymentInitiated(invoices)
    ? strings.paymentInitiatedActionTrayLabel
    : strings.invoiceActionTrayLabel;
}

/** Shows the number of the oldest invoice, and a button that opens all invoices. */
export function InvoiceActionTray({ workOrder, invoices, onShowInvoices }: Props) {
  return (
    <Tray
      label={getLabel(workOrder, invoices)}
      title={getOldest(invoices)?.code ?? ''}
      actionText={
        invoices.length > 1 ? strings.invoiceActionTrayActionTextPlural : strings.invoiceActionTrayActionText
      }
      onPressAction={onShowInvoices}
    />
  );
}
