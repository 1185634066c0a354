import { canInOrganization } from '../permissions';
import type { Resolvers } from '../schema.generated';
import { findWorkOrder } from './workOrders';

export const spendApprovalResolvers: Resolvers = {
  Query: {
    spendApprovalOnWorkOrder: (_, { workOrderId }, context) =>
      findWorkOrder(workOrderId, context)?.spendApproval ?? null,
  },
  SpendApprovalNode: {
    permissions: ({ workOrder }, _, { user }) => ({
      raiseApprovedSpend: canInOrganization(user, workOrder.facility.clientOrganization, 'APPROVE_QUOTE'),
    }),
  },
};
