import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { toConnection } from '../connections';
import type { Context } from '../context';
import { addFeedEntry } from '../data/feedEntries';
import type { InternalAppointment } from '../data/internalRequests';
import { isAsWanted, isMember } from '../filters';
import { createId } from '../globalId';
import { canInOrganization } from '../permissions';
import type { Resolvers } from '../schema.generated';

type Choice = { input: { internalRequestId: string; date: string } };

/**
 * Sets the first day of an open request or, with `isMoving`, replaces the day that was set before. Only the request's
 * assignees, and users who may assign staff, can do that.
 */
function chooseDay(isMoving: boolean, { input }: Choice, { records, user }: Context) {
  const request = records.internalRequests.find(({ id }) => id === input.internalRequestId);
  if (!request || request.outcome || isMoving !== Boolean(request.currentAppointment)) return null;
  const { facility, staffAssignments } = request.workOrder;
  const isAssigned = staffAssignments.some(
    ({ assignedUser, resolvedAt }) => assignedUser === user && !resolvedAt,
  );
  if (!isAssigned && !canInOrganization(user, facility.clientOrganization, 'CLIENT_INTERNAL_ASSIGNMENT')) {
    return null;
  }
  const appointment: InternalAppointment = {
    id: createId('InternalAppointment'),
    date: input.date,
    closedBy: null,
    internalRequest: request,
  };
  request.currentAppointment = appointment;
  addFeedEntry(records, request.workOrder, isMoving ? 'WORK_ORDER_RESCHEDULED' : 'WORK_ORDER_SCHEDULED', {
    user,
    defaultMessage: `Work order was ${isMoving ? 'rescheduled' : 'scheduled'} for ${formatTimestamp(input.date, TimestampFormat.DATE)}.`,
  });
  return { appointment };
}

export const internalAppointmentResolvers: Resolvers = {
  Query: {
    internalAppointments(_, { facilityId, startDate, endDate, isClosed, ...page }, { records, user }) {
      const wanted = records.internalRequests.flatMap(({ currentAppointment, outcome, workOrder }) =>
        currentAppointment &&
        workOrder.facility.id === facilityId &&
        isMember(user, workOrder.facility.clientOrganization) &&
        (!startDate || currentAppointment.date >= startDate) &&
        (!endDate || currentAppointment.date <= endDate) &&
        isAsWanted(isClosed, outcome !== null)
          ? currentAppointment
          : [],
      );
      return toConnection(wanted, page);
    },
    preventativeMaintenances(_, { facilityId, ...page }, { records, user }) {
      const wanted = records.preventativeMaintenances.filter(
        ({ facility }) => facility.id === facilityId && isMember(user, facility.clientOrganization),
      );
      return toConnection(wanted, page);
    },
  },
  Mutation: {
    scheduleInternalAppointment: (_, choice, context) => chooseDay(false, choice, context),
    rescheduleInternalAppointment: (_, choice, context) => chooseDay(true, choice, context),
  },
};
