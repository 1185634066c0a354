import { sort, toConnection } from '../connections';
import type { Appointment } from '../data/visits';
import { isAsWanted, passesMenuFilters } from '../filters';
import type { Resolvers } from '../schema.generated';

const sortKeys = { startsAt: ({ startsAt }: Appointment) => startsAt };

export const visitResolvers: Resolvers = {
  Query: {
    appointments(_, filters, { records, user }) {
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
