import type { QueryInternalRequestsArgs } from '#/graphql/schema.generated';
import { toConnection } from '../connections';
import type { Resolvers } from '../context';
import { isAsWanted, isMember } from '../filters';

export const internalRequestResolvers: Resolvers = {
  Query: {
    internalRequests(_, filters: QueryInternalRequestsArgs, { records, user }) {
      const wanted = records.internalRequests.filter(
        ({ workOrder, tasks, isDismissed }) =>
          isMember(user, workOrder.facility.clientOrganization) &&
          isAsWanted(
            filters.hasIncompleteTasks,
            tasks.some(({ checked }) => !checked),
          ) &&
          !(filters.excludeDismissed && isDismissed),
      );
      return toConnection(wanted, filters);
    },
  },
};
