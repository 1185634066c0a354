import { getTime } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import { ActivityType, WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { type Ask, ChangeRefused, type Once } from '#/screen/changeRequests';
import { ChangeStrings } from '#/strings/ChangeStrings';
import {
  Facility_PastDueVisits_GetWhatFollowedDocument as GetWhatFollowed,
  Facility_PastDueVisits_GetWorkOrderDocument as GetWorkOrder,
} from './UpdateStatusDropdown.generated';

/** Whether the user can still report on a work order's visits, or on this one visit. */
export const isReportPossible =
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
 * Whether somebody has already requested support because the vendor didn't come. Throws if nobody has, and the user
 * can't request support either.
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
 * Reports once that a visit took place. The report was saved if the visit is no longer the next one, or if a visit has
 * started since the attempt. It doesn't matter who has reported it.
 */
export const visitOnce = (workOrderId: string, appointmentId: string): Once => ({
  async isAlreadySaved(ask, attempt) {
    const { workOrder } = await ask(GetWorkOrder, { workOrderId }, ['workOrder.upcomingAppointment']);
    const isToCome = workOrder?.upcomingAppointment?.id === appointmentId;
    return (
      !isToCome ||
      activityOnce(workOrderId, appointmentId, ActivityType.SiteVisit).isAlreadySaved(ask, attempt)
    );
  },
});

/**
 * Reports once what the work order is waiting for after a visit. The report starts an activity of one of these types.
 * After the next visit, the same report counts as a new one.
 */
export const activityOnce = (
  workOrderId: string,
  appointmentId: string | undefined,
  ...types: ActivityType[]
): Once => ({
  content: [workOrderId, appointmentId],
  async isAlreadySaved(ask, { since }) {
    const { activities } = await ask(GetWhatFollowed, { workOrderId });
    const isStarted = getNodesFromConnection(activities)?.some(
      ({ activityType, startedAt }) => types.includes(activityType) && getTime(startedAt) >= since.getTime(),
    );
    return Boolean(isStarted);
  },
});
