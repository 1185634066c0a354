import type { Resolvers } from '../schema.generated';
import { findOrganization } from './organizations';

export const invoiceResolvers: Resolvers = {
  Query: {
    invoiceApprovalSettings(_, { clientId }, context) {
      const organization = findOrganization(clientId, context);
      return organization ? { strategy: organization.invoiceApprovalStrategy } : null;
    },
  },
};
