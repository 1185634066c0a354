import { sort, toConnection } from '../connections';
import { escalationReasonLabels } from '../data/escalationReasons';
import type { Escalation } from '../data/escalations';
import { isAsWanted, passesMenuFilters, urgencyKeys } from '../filters';
import type { Resolvers } from '../schema.generated';

const sortKeys = { ...urgencyKeys, createdAt: ({ createdAt }: Escalation) => createdAt };

export const escalationResolvers: Resolvers = {
  Query: {
    workOrderEscalations(_, filters, { records, user }) {
      const wanted = records.escalations.filter(
        ({ workOrder, isDismissed }) =>
          passesMenuFilters(workOrder, user, {
            organizationId: filters.clientId,
            facilityIds: filters.facilityGroupIds,
            isEmergency: filters.isOvertimeApproved,
            categories: filters.serviceCategory_In,
            serviceTypes: filters.serviceType_In,
          }) && isAsWanted(filters.isDismissed, isDismissed),
      );
      return toConnection(sort(wanted, filters.orderBy, sortKeys), filters);
    },
  },
  WorkOrderEscalationNode: {
    escalationReason: ({ reason }) => ({ key: reason, label: escalationReasonLabels[reason] }),
  },
};
