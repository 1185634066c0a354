import type { QueryDailyMenuIncidentsArgs } from '#/graphql/schema.generated';
import { toConnection } from '../connections';
import type { Resolvers } from '../context';
import { isMember, isOneOf } from '../filters';

export const equipmentResolvers: Resolvers = {
  Query: {
    dailyMenuIncidents(_, filters: QueryDailyMenuIncidentsArgs, { records, user }) {
      const wanted = records.incidents.filter(
        ({ facility, status }) =>
          isMember(user, facility.clientOrganization) && isOneOf(filters.statusFilter, status),
      );
      return toConnection(wanted, filters);
    },
  },
};
