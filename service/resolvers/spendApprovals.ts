import { toConnection } from '../connections';
import { addFeedEntry } from '../data/feedEntries';
import { getLimit, type SpendApproval, thresholds } from '../data/spendApprovals';
import { getName, type User } from '../data/users';
import { isOneOf } from '../filters';
import { canInOrganization } from '../permissions';
import type { Resolvers } from '../schema.generated';
import { ValidationError } from '../ValidationError';
import { findOrganization } from './organizations';
import { findWorkOrder } from './workOrders';

const mayRaise = ({ workOrder }: SpendApproval, user: User): boolean =>
  !workOrder.cancelledOn && canInOrganization(user, workOrder.facility.clientOrganization, 'APPROVE_QUOTE');

export const spendApprovalResolvers: Resolvers = {
  Query: {
    spendApprovalOnWorkOrder: (_, { workOrderId }, context) =>
      findWorkOrder(workOrderId, context)?.spendApproval ?? null,
    quoteApprovalThresholds(_, { clientId, roleIds, threshold }, context) {
      if (!findOrganization(clientId, context)) return null;
      const found = thresholds.filter(
        (candidate) =>
          candidate.roles.some(({ id }) => isOneOf(roleIds, id)) &&
          (threshold == null || Number(candidate.threshold) >= Number(threshold)),
      );
      return toConnection(found);
    },
  },
  SpendApprovalNode: {
    permissions: (spendApproval, _, { user }) => ({ raiseApprovedSpend: mayRaise(spendApproval, user) }),
  },
  Mutation: {
    updateWorkOrderNte(_, { input: { workOrderId, amount } }, context) {
      const { user, records } = context;
      const workOrder = findWorkOrder(workOrderId, context);
      const client = workOrder?.facility.clientOrganization;
      const member = user.clientMemberships.find((membership) => membership.client === client);
      if (!workOrder?.spendApproval || !member || !mayRaise(workOrder.spendApproval, user)) return null;
      const { spendApproval } = workOrder;
      if (Number(amount) < Number(spendApproval.approvedAmount)) {
        throw new ValidationError({ amount: "You can't lower the approved spend." });
      }
      if (Number(amount) > getLimit(member)) {
        throw new ValidationError({ amount: 'This is more than you can approve.' });
      }
      spendApproval.approvedAmount = Number(amount).toFixed(2);
      addFeedEntry(records, workOrder, 'WORK_ORDER_NTE_UPDATED', {
        user,
        defaultMessage: `${getName(user)} raised the approved spend to ${spendApproval.approvedAmount}.`,
      });
      return { spendApproval };
    },
  },
};
