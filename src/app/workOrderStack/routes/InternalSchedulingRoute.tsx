import { NotThereYetScreen } from '#/screen/NotThereYetScreen';
import type { RouteProps } from '../routeProps';
import { useProps } from '../workOrderProps';

export function InternalSchedulingRoute({ route }: RouteProps<'InternalScheduling'>) {
  const { workOrderId } = useProps();
  return <NotThereYetScreen {...route.params} workOrderId={workOrderId} />;
}
