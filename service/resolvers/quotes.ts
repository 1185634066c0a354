import { toConnection } from '../connections';
import type { Quote, QuoteSet } from '../data/quotes';
import type { User } from '../data/users';
import { isMember, isOneOf } from '../filters';
import { canInOrganization } from '../permissions';
import type { OrganizationCanActions, Resolvers } from '../schema.generated';
import { getFileUrl } from '../storage';
import { findWorkOrder } from './workOrders';

const can = (user: User, { workOrder }: Quote | QuoteSet, action: OrganizationCanActions): boolean =>
  canInOrganization(user, workOrder.facility.clientOrganization, action);

export const quoteResolvers: Resolvers = {
  Query: {
    quoteSets(_, { workOrderId, statuses }, context) {
      const sets = findWorkOrder(workOrderId, context)?.quoteSets;
      return sets ? toConnection(sets.filter(({ status }) => isOneOf(statuses, status))) : null;
    },
  },
  WorkOrderNode: {
    quotes: ({ quoteSets }) => quoteSets.flatMap(({ options }) => options.map(({ quote }) => quote)),
  },
  QuoteSetNode: {
    remainingApprovalSteps: ({ status }) => (status === 'PRESENTED' || status === 'SELECTED' ? 1 : 0),
    rejectedBy: ({ status, options }) =>
      (status === 'REJECTED' &&
        options.find(({ rejectedByMember }) => rejectedByMember)?.rejectedByMember?.user) ||
      null,
    permissions: (set, _, { user }) => ({
      reject: set.status === 'PRESENTED' && can(user, set, 'SELECT_QUOTE'),
    }),
  },
  QuoteSetOptionNode: {
    selectedBy: ({ selectedByMember }) => selectedByMember?.user ?? null,
    rejectedBy: ({ rejectedByMember }) => rejectedByMember?.user ?? null,
    // Vendors withdraw their quotes by themselves.
    removedBy: () => null,
    // One step: whoever may approve quotes.
    approvalNeededRoles({ outcome, set }, _, { records }) {
      if (outcome && outcome !== 'SELECTED') return [];
      const roles = records.users
        .flatMap(({ clientMemberships }) => clientMemberships)
        .filter(({ user }) => can(user, set, 'APPROVE_QUOTE'))
        .flatMap((member) => member.roles);
      return [[...new Set(roles)]];
    },
    permissions({ outcome, set }, _, { user }) {
      const canSelect = set.status === 'PRESENTED' && !outcome && can(user, set, 'SELECT_QUOTE');
      const canApprove = can(user, set, 'APPROVE_QUOTE');
      return {
        select: canSelect,
        selectAndApproveSpend: canSelect && canApprove,
        actionOnSpend: outcome === 'SELECTED' && canApprove,
        provideFeedback: outcome !== 'REMOVED' && isMember(user, set.workOrder.facility.clientOrganization),
      };
    },
  },
  QuoteSetOptionApprovalNode: {
    approvedBy: ({ approvedByMember }) => approvedByMember?.user ?? null,
  },
  QuoteNode: {
    pdfFile: ({ file }, _, { origin }) => ({ key: file, url: getFileUrl(file, origin) }),
    can: (quote, _, { user }) => can(user, quote, 'APPROVE_QUOTE'),
  },
};
