import type { WorkOrder } from './workOrders';

/** An invoice that the client got from the vendor directly. */
export type InboundVendorInvoice = {
  id: string;
  name: string;
  createdAt: string;
  invoiceFile: { key: string; url: string };
  workOrder: WorkOrder;
};
