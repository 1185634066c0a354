import { getTime } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import type { ActivityType } from '#/graphql/schema.generated';
import type { Once } from '#/screen/changeRequests';
import { Facility_PastDueVisits_GetWhatFollowedDocument as GetWhatFollowed } from './UpdateStatusDropdown.generated';

/** For telling that a visit took place: it is no longer to come then, whoever told. */
export const visitOnce = (workOrderId: string, appointmentId: string): Once => ({
  async isThere(ask) {
    const { workOrder } = await ask(GetWhatFollowed, { workOrderId });
    return workOrder?.upcomingAppointment?.id !== appointmentId;
  },
});

/** For telling what the work order waits for now. */
export const activityOnce = (workOrderId: string, type: ActivityType): Once => ({
  async isThere(ask, since) {
    const { activities } = await ask(GetWhatFollowed, { workOrderId });
    const isStarted = getNodesFromConnection(activities)?.some(
      ({ activityType, startedAt }) => activityType === type && getTime(startedAt) >= since.getTime(),
    );
    return Boolean(isStarted);
  },
});
