import type { WorkOrderPermission } from '#/graphql/schema.generated';
import type { Ask } from '#/screen/changeRequests';
import { Facility_WorkOrder_GetPermissionDocument as GetPermission } from './isAllowed.generated';

/** Whether the user may do that with the work order now. */
export const isAllowed =
  (id: string, permission: WorkOrderPermission) =>
  async (ask: Ask): Promise<boolean> => {
    const { workOrder } = await ask(GetPermission, { id, permission });
    return workOrder?.isAllowed ?? false;
  };
