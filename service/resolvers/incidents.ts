import { getNow, toTime } from '../clock';
import { toConnection } from '../connections';
import type { Context } from '../context';
import { isMember, isOneOf } from '../filters';
import { canAtFacility } from '../permissions';
import type { Resolvers } from '../schema.generated';

const findManageable = (ids: readonly string[], { records, user }: Context) =>
  records.incidents.filter(
    ({ id, equipment }) => ids.includes(id) && canAtFacility(user, equipment.facility, 'MANAGE_SENSORS'),
  );

export const incidentResolvers: Resolvers = {
  Query: {
    dailyMenuIncidents(_, { statusFilter, ...page }, { records, user }) {
      const wanted = records.incidents.filter(
        ({ equipment, status }) =>
          isMember(user, equipment.facility.clientOrganization) && isOneOf(statusFilter, status),
      );
      const newestFirst = wanted.toSorted((a, b) => b.createdAt.localeCompare(a.createdAt));
      return toConnection(newestFirst, page);
    },
    incidents(_, { equipmentIds, deviceIds, configIds, readingType, statusFilter, ...filters }, context) {
      const { createdAtStart, createdAtEnd, ...page } = filters;
      const wanted = context.records.incidents.filter(
        ({ equipment, config, status, createdAt }) =>
          isMember(context.user, equipment.facility.clientOrganization) &&
          isOneOf(equipmentIds, equipment.id) &&
          (!deviceIds?.length || equipment.devices.some(({ id }) => deviceIds.includes(id))) &&
          isOneOf(configIds, config.id) &&
          (!readingType || readingType === config.readingType) &&
          isOneOf(statusFilter, status) &&
          (!createdAtStart || createdAt >= createdAtStart) &&
          (!createdAtEnd || createdAt <= createdAtEnd),
      );
      return toConnection(wanted, page);
    },
  },
  Mutation: {
    resolveIncidents(_, { input }, context) {
      const incidents = findManageable(input.incidentIds, context);
      for (const incident of incidents) Object.assign(incident, { status: 'RESOLVED', endedAt: getNow() });
      return { ok: incidents.length > 0 };
    },
    snoozeIncidents(_, { input }, context) {
      const incidents = findManageable(input.incidentIds, context);
      const snoozedUntil = toTime(Date.now() + input.durationInMinutes * 60_000);
      for (const incident of incidents) incident.snoozedUntil = snoozedUntil;
      return { ok: incidents.length > 0 };
    },
    createMissingDataAlertTicket: (_, { input }, context) => ({
      ok: findManageable([input.incidentId], context).length > 0,
    }),
  },
};
