import type { QueryAppointmentsArgs } from '#/graphql/schema.generated';
import { sort, toConnection } from '../connections';
import type { Resolvers } from '../context';
import type { Appointment } from '../data/workOrders';
import { isAsWanted, passesMenuFilters } from '../filters';

const sortKeys = { startsAt: ({ startsAt }: Appointment) => startsAt };

export const visitResolvers: Resolvers = {
  Query: {
    appointments(_, filters: QueryAppointmentsArgs, { records, user }) {
      const wanted = records.appointments.filter(
        ({ workOrder, startsAt, fulfilledAt }) =>
          !workOrder.cancelledOn &&
          passesMenuFilters(workOrder, user, {
            organizationId: filters.clientId,
            facilityIds: filters.facilityGroupIds,
            isEmergency: filters.overtimeApproved,
            categories: filters.serviceCategory_In,
            serviceTypes: filters.serviceType_In,
          }) &&
          (!filters.startsAtGte || startsAt >= filters.startsAtGte) &&
          isAsWanted(filters.hasOutcome, fulfilledAt !== null),
      );
      return toConnection(sort(wanted, filters.orderBy, sortKeys), filters);
    },
  },
};
