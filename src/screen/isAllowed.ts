import type { WorkOrderPermission } from '#/graphql/schema.generated';
import type { Ask } from '#/screen/changeRequests';
import { Facility_WorkOrder_GetPermissionDocument as GetPermission } from './isAllowed.generated';

/** For `isPossible` of a change: asks the service whether the user still has this permission for the work order. */
export const isAllowed =
  (id: string, permission: WorkOrderPermission) =>
  async (ask: Ask): Promise<boolean> => {
    const { workOrder } = await ask(GetPermission, { id, permission });
    return workOrder?.isAllowed ?? false;
  };
