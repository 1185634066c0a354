import { getTime } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import { ActivityType, WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { type Ask, ChangeRefused, type Once } from '#/screen/changeRequests';
import { ChangeStrings } from '#/strings/ChangeStrings';
import {
  Facility_PastDueVisits_GetWhatFollowedDocument as GetWhatFollowed,
  Facility_PastDueVisits_GetWorkOrderDocument as GetWorkOrder,
} from './UpdateStatusDropdown.generated';

/** Whether users can still report on a visit of the work order or, with an `appointmentId`, on this visit. */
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
 * Whether somebody has already requested support because the vendor didn't come. Throws an error if support is still
 * needed but can't be requested.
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

/**
 * Prevents reporting a visit twice. It has been reported if it is no longer upcoming, or if a visit has started since
 * the first attempt. It doesn't matter who has reported it.
 */
export const visitOnce = (workOrderId: string, appointmentId: string): Once => ({
  async isAlreadySaved(ask, since) {
    const { workOrder } = await ask(GetWorkOrder, { workOrderId }, ['workOrder.upcomingAppointment']);
    const isToCome = workOrder?.upcomingAppointment?.id === appointmentId;
    return !isToCome || activityOnce(workOrderId, ActivityType.SiteVisit).isAlreadySaved(ask, since);
  },
});

/** Prevents reporting a status twice. The report can start an activity of any of these types. */
export const activityOnce = (workOrderId: string, ...types: ActivityType[]): Once => ({
  async isAlreadySaved(ask, since) {
    const { activities } = await ask(GetWhatFollowed, { workOrderId });
    const isStarted = getNodesFromConnection(activities)?.some(
      ({ activityType, startedAt }) => types.includes(activityType) && getTime(startedAt) >= since.getTime(),
    );
    return Boolean(isStarted);
  },
});
