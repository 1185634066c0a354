import { InternalSchedulingScreen } from '#/dispatch/calendar/InternalSchedulingScreen';
import { Facility_WorkOrderScreen_GetWorkOrderDocument } from '#/workOrders/page/WorkOrderScreen.generated';
import type { RouteProps } from '../routeProps';

export function InternalSchedulingRoute({ route }: RouteProps<'InternalScheduling'>) {
  return (
    <InternalSchedulingScreen {...route.params} refetch={[Facility_WorkOrderScreen_GetWorkOrderDocument]} />
  );
}
