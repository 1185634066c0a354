import type { Ask } from '#/screen/changeRequests';
import {
  type Facility_Assignment_GetAssignmentsQuery,
  Facility_Assignment_GetAssignmentsDocument as GetAssignments,
} from './assignStaff.generated';

type WorkOrder = NonNullable<Facility_Assignment_GetAssignmentsQuery['workOrder']>;
type Assignment = WorkOrder['teamMemberAssignments'][number];

/** Whether the work order has an unfinished assignment. `isMeant` can limit the check to certain assignments. */
export const isStaffAtWork =
  (workOrderId: string, isMeant: (assignment: Assignment) => boolean = () => true) =>
  async (ask: Ask): Promise<boolean> => {
    const { workOrder } = await ask(GetAssignments, { workOrderId });
    return workOrder?.teamMemberAssignments.some((one) => !one.resolvedAt && isMeant(one)) ?? false;
  };
