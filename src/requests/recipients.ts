import { getAssignedUsers } from '#/dispatch/staff/getAssignedUsers';
import { ClientWorkOrderStatus, WorkOrderRequestType } from '#/graphql/schema.generated';
import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import type { Facility_WorkOrderForm_RecipientsFragment as WorkOrder } from './requests.generated';

/** The fields that change as soon as somebody submits the work order to a vendor or staff, or cancels it. */
export type DispatchState = Pick<WorkOrder, 'clientStatus'> & {
  vendorDispatch: { id: string } | null;
  internalRequest: { id: string } | null;
};

/**
 * Whether somebody has submitted the work order to a vendor or staff since `former`, or cancelled it. It doesn't count if
 * staff have given the work back, because then nobody works on it.
 */
export const isDispatchedSince = (former: DispatchState, latest: DispatchState): boolean =>
  (latest.clientStatus !== former.clientStatus && latest.clientStatus !== ClientWorkOrderStatus.Triage) ||
  (latest.vendorDispatch !== null && latest.vendorDispatch.id !== former.vendorDispatch?.id) ||
  (latest.internalRequest !== null && latest.internalRequest.id !== former.internalRequest?.id);

/**
 * Whether nobody has submitted the work order to a vendor or staff yet, or cancelled it. While the service still
 * looks for a vendor, only `canSubmit` may show that somebody has submitted the work order.
 */
export const isNew = ({ canSubmit, ...workOrder }: DispatchState & { canSubmit: boolean }): boolean =>
  !workOrder.vendorDispatch &&
  !workOrder.internalRequest &&
  (workOrder.clientStatus === ClientWorkOrderStatus.Triage ||
    (workOrder.clientStatus === ClientWorkOrderStatus.Created && canSubmit));

const getIds = (users: readonly { id: string }[]): string =>
  users
    .map(({ id }) => id)
    .sort()
    .join();

/** Whether the vendor or staff that the user chose in the form were asked to do the work. */
export function isWithChosen(
  { vendorDispatch, teamMemberAssignments, internalRequest }: WorkOrder,
  { vendorMatch, teamMembers, internalAppointmentDate }: WorkOrderFormValues,
  requestType: WorkOrderRequestType | null,
): boolean {
  if (requestType === WorkOrderRequestType.AssignToStaffMember) {
    return (
      getIds(getAssignedUsers(teamMemberAssignments)) === getIds(teamMembers) &&
      internalRequest?.currentAppointment?.date === internalAppointmentDate
    );
  }
  if (!vendorDispatch) return false;
  // If the user chose no vendor, the service looks for one.
  if (!vendorMatch) return !vendorDispatch.startedThroughCyov;
  return vendorDispatch.requests.some(({ vendor }) => vendor.id === vendorMatch.vendor.id);
}
