import { sort, toConnection } from '../connections';
import type { Activity } from '../data/activities';
import { isAsWanted, isOneOf, isSnoozed, passesMenuFilters, urgencyKeys } from '../filters';
import type { ActivityType, Resolvers } from '../schema.generated';

const typesWithDetails: Partial<
  Record<ActivityType, 'TavoReviewActivity' | 'DispatchActivity' | 'AppointmentActivity'>
> = {
  TAVO_REVIEW: 'TavoReviewActivity',
  DISPATCH: 'DispatchActivity',
  APPOINTMENT: 'AppointmentActivity',
};

const getCancelledAt = ({ workOrder }: Activity) => workOrder.cancelledOn;

const sortKeys = { ...urgencyKeys, startedAt: ({ startedAt }: Activity) => startedAt };

export const activityResolvers: Resolvers = {
  Query: {
    activities(_, filters, { records, user }) {
      const wanted = records.activities.filter(
        (activity) =>
          passesMenuFilters(activity.workOrder, user, {
            organizationId: filters.clientId,
            facilityIds: filters.facilityId_In,
            isEmergency: filters.isOvertimeApproved,
            categories: filters.serviceCategory_In,
            serviceTypes: filters.serviceType_In,
          }) &&
          isAsWanted(filters.workOrderId, activity.workOrder.id) &&
          isOneOf(filters.activityType_In, activity.activityType) &&
          (activity.reviewType === null || isOneOf(filters.reviewType_In, activity.reviewType)) &&
          isAsWanted(filters.isInProgress, !activity.endedAt && !activity.workOrder.cancelledOn) &&
          isAsWanted(filters.isSnoozed, isSnoozed(activity)),
      );
      return toConnection(sort(wanted, filters.orderBy, sortKeys), filters);
    },
  },
  ActivityNode: {
    __resolveType: ({ activityType }) => typesWithDetails[activityType] ?? 'OtherActivity',
  },
  DispatchActivity: {
    cancelledAt: getCancelledAt,
    dispatch: ({ workOrder }) => workOrder.vendorDispatch,
  },
  TavoReviewActivity: { cancelledAt: getCancelledAt },
  OtherActivity: { cancelledAt: getCancelledAt },
  AppointmentActivity: {
    cancelledAt: getCancelledAt,
    appointment: ({ workOrder }) => workOrder.appointment,
  },
};
