import type { QueryBudgetsArgs } from '#/graphql/schema.generated';
import { toConnection } from '../connections';
import type { Resolvers } from '../context';
import { isAsWanted, isMember } from '../filters';

export const budgetResolvers: Resolvers = {
  Query: {
    budgets(_, filters: QueryBudgetsArgs, { records, user }) {
      const wanted = records.budgets.filter(
        ({ organization, isActive }) =>
          isMember(user, organization) &&
          isAsWanted(filters.organizationId, organization.id) &&
          isAsWanted(filters.isActive, isActive),
      );
      return toConnection(wanted, filters);
    },
  },
};
