import { getTime } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import { ActivityType, WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { type Ask, ChangeRefused, type Once } from '#/screen/changeRequests';
import { ChangeStrings } from '#/strings/ChangeStrings';
import {
  Facility_PastDueVisits_GetWhatFollowedDocument as GetWhatFollowed,
  Facility_PastDueVisits_GetWorkOrderDocument as GetWorkOrder,
} from './UpdateStatusDropdown.generated';

/** Whether it can still be told what came of the visits to a work order, or of this one. */
export const isAwaited =
  (workOrderId: string, appointmentId?: string) =>
  async (ask: Ask): Promise<boolean> => {
    const { workOrder } = await ask(GetWorkOrder, { workOrderId }, [
      'workOrder.completedOn',
      'workOrder.cancelledOn',
      'workOrder.upcomingAppointment',
    ]);
    if (!workOrder || workOrder.completedOn || workOrder.cancelledOn) return false;
    return !appointmentId || workOrder.upcomingAppointment?.id === appointmentId;
  };

/**
 * Whether somebody has asked for support already because the vendor didn't come. Where it is still to be asked
 * for, and can't be, this fails.
 */
export async function isNoShowReported(workOrderId: string, ask: Ask): Promise<boolean> {
  const { workOrder } = await ask(GetWorkOrder, { workOrderId }, [
    'workOrder.canEscalate',
    'workOrder.currentEscalations',
  ]);
  const isReported = workOrder?.currentEscalations.some(
    ({ escalationReason }) => escalationReason?.key === WorkOrderEscalationReason.VendorNoShow,
  );
  if (!isReported && !workOrder?.canEscalate) throw new ChangeRefused(ChangeStrings.supportNotPossible);
  return Boolean(isReported);
}

/** For telling that a visit took place: it is no longer to come then, or has begun since, whoever told. */
export const visitOnce = (workOrderId: string, appointmentId: string): Once => ({
  async isAlreadySaved(ask, attempt) {
    const { workOrder } = await ask(GetWorkOrder, { workOrderId }, ['workOrder.upcomingAppointment']);
    const isToCome = workOrder?.upcomingAppointment?.id === appointmentId;
    return !isToCome || activityOnce(workOrderId, ActivityType.SiteVisit).isAlreadySaved(ask, attempt);
  },
});

/** For telling what the work order waits for now, which may start any one of these. */
export const activityOnce = (workOrderId: string, ...types: ActivityType[]): Once => ({
  async isAlreadySaved(ask, { since }) {
    const { activities } = await ask(GetWhatFollowed, { workOrderId });
    const isStarted = getNodesFromConnection(activities)?.some(
      ({ activityType, startedAt }) => types.includes(activityType) && getTime(startedAt) >= since.getTime(),
    );
    return Boolean(isStarted);
  },
});
