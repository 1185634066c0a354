import { toConnection } from '../connections';
import { isMember, isOneOf } from '../filters';
import type { Resolvers } from '../schema.generated';

export const equipmentResolvers: Resolvers = {
  Query: {
    dailyMenuIncidents(_, filters, { records, user }) {
      const wanted = records.incidents.filter(
        ({ facility, status }) =>
          isMember(user, facility.clientOrganization) && isOneOf(filters.statusFilter, status),
      );
      return toConnection(wanted, filters);
    },
  },
};
