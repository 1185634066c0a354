import type { QueryActivitiesArgs } from '#/graphql/schema.generated';
import { sort, toConnection } from '../connections';
import type { Resolvers } from '../context';
import type { Activity } from '../data/workOrders';
import { isAsWanted, isOneOf, isSnoozed, passesMenuFilters, urgencyKeys } from '../filters';

const sortKeys = { ...urgencyKeys, startedAt: ({ startedAt }: Activity) => startedAt };

export const activityResolvers: Resolvers = {
  Query: {
    activities(_, filters: QueryActivitiesArgs, { records, user }) {
      const wanted = records.activities.filter(
        (activity) =>
          passesMenuFilters(activity.workOrder, user, {
            organizationId: filters.clientId,
            facilityIds: filters.facilityId_In,
            isEmergency: filters.isOvertimeApproved,
            categories: filters.serviceCategory_In,
            serviceTypes: filters.serviceType_In,
          }) &&
          isOneOf(filters.activityType_In, activity.activityType) &&
          (activity.reviewType === null || isOneOf(filters.reviewType_In, activity.reviewType)) &&
          isAsWanted(filters.isInProgress, !activity.endedAt && !activity.workOrder.cancelledOn) &&
          isAsWanted(filters.isSnoozed, isSnoozed(activity)),
      );
      return toConnection(sort(wanted, filters.orderBy, sortKeys), filters);
    },
  },
};
