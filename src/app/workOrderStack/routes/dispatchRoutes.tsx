import { AssignmentResolutionStack } from '#/dispatch/assignments/AssignmentResolutionStack';
import { AssignmentStack } from '#/dispatch/staff/AssignmentStack';
import { DispatchScreen } from '#/dispatch/vendors/DispatchScreen';
import type { RouteProps } from '../routeProps';

export function AssignmentRoute({ route }: RouteProps<'Assignment'>) {
  return <AssignmentStack {...route.params} />;
}

export function AssignmentResolutionRoute({ route }: RouteProps<'AssignmentResolution'>) {
  return <AssignmentResolutionStack {...route.params} />;
}

export function DispatchRoute({ route }: RouteProps<'Dispatch'>) {
  return <DispatchScreen {...route.params} />;
}
