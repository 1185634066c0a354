import { AssignmentResolutionStack } from '#/dispatch/assignments/AssignmentResolutionStack';
import { InternalSchedulingScreen } from '#/dispatch/calendar/InternalSchedulingScreen';
import { AssignmentStack } from '#/dispatch/staff/AssignmentStack';
import { DispatchScreen } from '#/dispatch/vendors/DispatchScreen';
import { FetchWorkOrderDetailsDataDocument } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';
import { Facility_WorkOrderScreen_GetWorkOrderDocument } from '#/workOrders/page/WorkOrderScreen.generated';
import type { RouteProps } from '../routeProps';

export function AssignmentRoute({ route }: RouteProps<'Assignment'>) {
  return <AssignmentStack {...route.params} />;
}

export function AssignmentResolutionRoute({ route }: RouteProps<'AssignmentResolution'>) {
  return (
    <AssignmentResolutionStack
      {...route.params}
      refetch={[Facility_WorkOrderScreen_GetWorkOrderDocument, FetchWorkOrderDetailsDataDocument]}
    />
  );
}

export function DispatchRoute({ route }: RouteProps<'Dispatch'>) {
  return <DispatchScreen {...route.params} />;
}

export function InternalSchedulingRoute({ route }: RouteProps<'InternalScheduling'>) {
  return (
    <InternalSchedulingScreen {...route.params} refetch={[Facility_WorkOrderScreen_GetWorkOrderDocument]} />
  );
}
