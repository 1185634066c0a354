import { getNow } from '../clock';
import { sort, toConnection } from '../connections';
import { clientReasons, escalationReasonLabels } from '../data/escalationReasons';
import type { Escalation } from '../data/escalations';
import { addFeedEntry } from '../data/feedEntries';
import { getName } from '../data/users';
import { isAsWanted, isOneOf, passesMenuFilters, urgencyKeys } from '../filters';
import { createId } from '../globalId';
import type { Resolvers, WorkOrderEscalationReason } from '../schema.generated';
import { findChangeable } from './workOrderChanges';
import { getWorkOrdersOf } from './workOrders';

const sortKeys = {
  ...urgencyKeys,
  createdAt: ({ createdAt }: Escalation) => createdAt,
  lastUpdatedAt: ({ createdAt, resolvedAt }: Escalation) => resolvedAt ?? createdAt,
};

const describeReason = (key: WorkOrderEscalationReason) => ({ key, label: escalationReasonLabels[key] });

export const escalationResolvers: Resolvers = {
  Query: {
    workOrderEscalations(_, filters, { records, user }) {
      const wanted = records.workOrders
        .flatMap(({ escalations }) => escalations)
        .filter(
          ({ workOrder, isDismissed, sourceOrgType, resolvedAt }) =>
            passesMenuFilters(workOrder, user, {
              organizationId: filters.clientId,
              facilityIds: filters.facilityGroupIds,
              isEmergency: filters.isOvertimeApproved,
              categories: filters.serviceCategory_In,
              serviceTypes: filters.serviceType_In,
            }) &&
            isAsWanted(filters.workOrderId, workOrder.id) &&
            isAsWanted(filters.unresolved, !resolvedAt) &&
            isOneOf(filters.sourceOrgType, sourceOrgType) &&
            isAsWanted(filters.isDismissed, isDismissed),
        );
      return toConnection(sort(wanted, filters.orderBy, sortKeys), filters);
    },
    workOrderEscalation: (_, { id }, context) =>
      getWorkOrdersOf(context)
        .flatMap(({ escalations }) => escalations)
        .find((escalation) => escalation.id === id) ?? null,
    workOrderEscalationReasons: (_, { sourceOrgType }) =>
      (Object.keys(escalationReasonLabels) as WorkOrderEscalationReason[])
        .filter((reason) => sourceOrgType !== 'CLIENT' || clientReasons.includes(reason))
        .map(describeReason),
  },
  WorkOrderEscalationNode: {
    escalationReason: ({ reason }) => describeReason(reason),
  },
  Mutation: {
    createWorkOrderEscalation(_, { input }, context) {
      const workOrder = findChangeable(input.workOrder, 'ESCALATE', context);
      const workOrderEscalation: Escalation = {
        id: createId('WorkOrderEscalation'),
        reason: input.reason,
        otherReason: input.otherReason ?? '',
        comment: input.comment ?? '',
        sourceOrgType: 'CLIENT',
        createdAt: getNow(),
        escalatedBy: context.user,
        resolvedAt: null,
        resolvedBy: null,
        resolutionComment: '',
        isDismissed: false,
        workOrder,
      };
      workOrder.escalations.unshift(workOrderEscalation);
      addFeedEntry(context.records, workOrder, 'WORK_ORDER_ESCALATION_CREATED', {
        user: context.user,
        defaultMessage: `${getName(context.user)} requested support: ${input.otherReason || escalationReasonLabels[input.reason]}.`,
      });
      return { workOrderEscalation };
    },
  },
};
