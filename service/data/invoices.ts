import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { ClientInvoiceStatus } from '../schema.generated';
import { getSampleKey } from '../storage';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** An invoice that the client got from the vendor directly. */
export type InboundVendorInvoice = {
  id: string;
  name: string;
  createdAt: string;
  invoiceFile: { key: string; url: string };
  workOrder: WorkOrder;
};

/** What the service bills to the organization. */
export type ClientInvoice = {
  id: string;
  code: string;
  issuedAt: string;
  total: string;
  status: ClientInvoiceStatus;
  /** The key under which the storage has the PDF. */
  file: string;
  workOrder: WorkOrder;
};

/** The invoices of a work order, newest first: one, where nothing else is said and the work was billed. */
export function createClientInvoices({ key, age, details }: Source, workOrder: WorkOrder): ClientInvoice[] {
  const isBilled = workOrder.openInvoices !== null || workOrder.status === 'CLOSED';
  const totals = details.invoices ?? (isBilled ? [`${120 + ((key * 37) % 360)}.50`] : []);
  return totals.map((total, index) => ({
    id: globalId('ClientInvoice', key * 10 + index),
    code: `C${key}-${totals.length - index}`,
    issuedAt: daysAgo((age * (index + 1)) / (2 * totals.length + 1)),
    total,
    status: workOrder.openInvoices ? 'UNPAID' : 'PAID',
    file: getSampleKey('invoice.pdf'),
    workOrder,
  }));
}
