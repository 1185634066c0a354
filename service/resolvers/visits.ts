import { sort, toConnection } from '../connections';
import type { Appointment, Visit } from '../data/visits';
import { isAsWanted, passesMenuFilters } from '../filters';
import type { Resolvers } from '../schema.generated';
import { getFileUrl } from '../storage';
import { findWorkOrder } from './workOrders';

const sortKeys = { startsAt: ({ startsAt }: Appointment) => startsAt };
const visitSortKeys = { startedAt: ({ startedAt }: Visit) => startedAt };

const getImages = (visit: Visit, keys: string[], origin?: string) =>
  keys.map((key) => ({ id: btoa(`VisitImage:${visit.id}:${key}`), url: getFileUrl(key, origin) }));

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
    visits(_, { workOrder, orderBy }, context) {
      const visits = findWorkOrder(workOrder, context)?.visits;
      return visits ? toConnection(sort(visits, orderBy, visitSortKeys)) : null;
    },
  },
  VisitNode: {
    beforeImages: (visit, _, { origin }) => getImages(visit, visit.beforeImages, origin),
    afterImages: (visit, _, { origin }) => getImages(visit, visit.afterImages, origin),
  },
};
