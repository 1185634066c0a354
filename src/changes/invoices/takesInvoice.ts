import { WorkOrderStatus } from '#/graphql/schema.generated';

type WorkOrder = { status: WorkOrderStatus; inboundVendorInvoices: readonly object[] };

/** Whether the vendor's invoice may be added: once, when the work is done and nobody has billed it yet. */
export const takesInvoice = ({ status, inboundVendorInvoices }: WorkOrder): boolean =>
  status === WorkOrderStatus.Completed && inboundVendorInvoices.length === 0;
