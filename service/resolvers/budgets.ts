import { toConnection } from '../connections';
import { isAsWanted, isMember } from '../filters';
import type { Resolvers } from '../schema.generated';

export const budgetResolvers: Resolvers = {
  Query: {
    budgets(_, filters, { records, user }) {
      const wanted = records.budgets.filter(
        ({ organization, isActive }) =>
          isMember(user, organization) &&
          isAsWanted(filters.organizationId, organization.id) &&
          isAsWanted(filters.isActive, isActive),
      );
      return toConnection(wanted, filters);
    },
  },
  BudgetNode: { organizationId: ({ organization }) => organization.id },
};
