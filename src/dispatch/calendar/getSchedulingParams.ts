import { parseTimestamp } from '#/formatting/dates';
import { getAssignedUsers } from '../staff/getAssignedUsers';
import type { InternalSchedulingParams } from './InternalSchedulingScreen';

type WorkOrder = { id: string; title: string; facility: InternalSchedulingParams['facility'] };

type InternalRequest = {
  id: string;
  currentAppointment: { id: string; date: string } | null;
  assignments: readonly {
    outcome: string | null;
    assignedUser: InternalSchedulingParams['assignedUsers'][number];
  }[];
};

/** Returns the parameters with which the calendar opens to set or move the day of an internal request. */
export const getSchedulingParams = (
  { id: workOrderId, title, facility }: WorkOrder,
  { id, currentAppointment, assignments }: InternalRequest,
): InternalSchedulingParams => ({
  workOrderId,
  internalRequestId: id,
  workOrderTitle: title,
  facility,
  assignedUsers: getAssignedUsers(assignments),
  internalAppointmentDate: currentAppointment?.date,
  currentAppointmentId: currentAppointment?.id,
  startingDate: parseTimestamp(currentAppointment?.date) ?? undefined,
});
