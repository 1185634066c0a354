import { AssignmentResolutionStack } from '#/dispatch/assignments/AssignmentResolutionStack';
import { DispatchScreen } from '#/dispatch/vendors/DispatchScreen';
import { NotThereYetScreen } from '#/screen/NotThereYetScreen';
import type { RouteProps } from '../routeProps';

export function AssignmentRoute({ route }: RouteProps<'Assignment'>) {
  return <NotThereYetScreen {...route.params} />;
}

export function AssignmentResolutionRoute({ route }: RouteProps<'AssignmentResolution'>) {
  return <AssignmentResolutionStack {...route.params} />;
}

export function DispatchRoute({ route }: RouteProps<'Dispatch'>) {
  return <DispatchScreen {...route.params} />;
}
