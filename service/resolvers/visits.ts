import { sort, toConnection } from '../connections';
import type { Appointment, Visit } from '../data/visits';
import { isAsWanted, passesMenuFilters } from '../filters';
import { canWithWorkOrder } from '../permissions';
import type { Resolvers } from '../schema.generated';
import { findWorkOrder, getImages } from './workOrders';

const sortKeys = { startsAt: ({ startsAt }: Appointment) => startsAt };
const visitSortKeys = { startedAt: ({ startedAt }: Visit) => startedAt };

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
    sourcingPartsHolds(_, { workOrder: id }, context) {
      const workOrder = findWorkOrder(id, context);
      return workOrder ? toConnection([workOrder.sourcingPartsHold].filter((hold) => hold !== null)) : null;
    },
  },
  WorkOrderNode: {
    upcomingAppointment: ({ appointment, cancelledOn }) =>
      appointment?.fulfilledAt || cancelledOn ? null : appointment,
  },
  AppointmentNode: {
    vendor: ({ workOrder }) => workOrder.vendor,
    permissions: ({ workOrder, fulfilledAt }, _, { user }) => ({
      reschedule: !fulfilledAt && canWithWorkOrder(user, workOrder, 'EDIT_JOB'),
    }),
  },
  VisitNode: {
    beforeImages: (visit, _, { origin }) => getImages(visit, visit.beforeImages, origin),
    afterImages: (visit, _, { origin }) => getImages(visit, visit.afterImages, origin),
  },
};
