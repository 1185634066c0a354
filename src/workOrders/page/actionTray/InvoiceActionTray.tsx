import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrder_ClientInvoiceFragment } from '#/workOrders/details/workOrderFragments.generated';
import { isPaymentInitiated } from './getActionTray';
import { Tray } from './Tray';

type Props = { invoices: readonly WorkOrder_ClientInvoiceFragment[]; onShowInvoices(): void };

const strings = WorkOrderScreenStrings;

const getOldest = (invoices: Props['invoices']) =>
  [...invoices].sort((a, b) => ((a.issuedAt ?? '') < (b.issuedAt ?? '') ? -1 : 1))[0];

/** Names the oldest invoice, and leads to all of them. */
export function InvoiceActionTray({ invoices, onShowInvoices }: Props) {
  return (
    <Tray
      label={
        isPaymentInitiated(invoices)
          ? strings.paymentInitiatedActionTrayLabel
          : strings.invoiceActionTrayLabel
      }
      title={getOldest(invoices)?.code ?? ''}
      actionText={
        invoices.length > 1 ? strings.invoiceActionTrayActionTextPlural : strings.invoiceActionTrayActionText
      }
      onPressAction={onShowInvoices}
    />
  );
}
