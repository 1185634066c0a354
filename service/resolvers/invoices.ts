import type { Resolvers } from '../schema.generated';
import { findOrganization } from './organizations';

export const invoiceResolvers: Resolvers = {
  Query: {
    clientInvoices: () => ({ totalCount: 0, edges: [] }),
    invoiceApprovalSettings(_, { clientId }, context) {
      const organization = findOrganization(clientId, context);
      return organization ? { strategy: organization.invoiceApprovalStrategy } : null;
    },
  },
  WorkOrderNode: {
    inboundVendorInvoices: (workOrder, _, { records }) =>
      records.inboundVendorInvoices.filter((invoice) => invoice.workOrder === workOrder),
  },
};
