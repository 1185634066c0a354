import { toConnection } from '../connections';
import type { Resolvers } from '../schema.generated';
import { getFileUrl } from '../storage';
import { findOrganization } from './organizations';
import { findWorkOrder } from './workOrders';

export const invoiceResolvers: Resolvers = {
  Query: {
    clientInvoices(_, { workOrder }, context) {
      const invoices = findWorkOrder(workOrder, context)?.clientInvoices;
      return invoices ? toConnection(invoices) : null;
    },
    invoiceApprovalSettings(_, { clientId }, context) {
      const organization = findOrganization(clientId, context);
      return organization ? { strategy: organization.invoiceApprovalStrategy } : null;
    },
  },
  ClientInvoiceNode: {
    pdfUrl: ({ file }, _, { origin }) => getFileUrl(file, origin),
  },
  InboundVendorInvoiceNode: {
    invoiceFile: ({ invoiceFile: { key } }, _, { origin }) => ({ key, url: getFileUrl(key, origin) }),
  },
  WorkOrderNode: {
    inboundVendorInvoices: (workOrder, _, { records }) =>
      records.inboundVendorInvoices.filter((invoice) => invoice.workOrder === workOrder),
  },
};
