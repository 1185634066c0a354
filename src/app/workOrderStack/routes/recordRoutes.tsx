import { openRoute } from '#/navigation/openRoute';
import { AttachmentsScreen } from '#/records/attachments/AttachmentsScreen';
import { ActivityFeedScreen } from '#/records/feed/ActivityFeedScreen';
import { WorkOrderNotesScreen } from '#/records/notes/WorkOrderNotesScreen';
import { EscalationScreen } from '#/records/support/EscalationScreen';
import { SupportRequestScreen } from '#/records/support/SupportRequestScreen';
import { SupportRequestsScreen } from '#/records/support/SupportRequestsScreen';
import { TasksScreen } from '#/records/tasks/TasksScreen';
import { VisitsScreen } from '#/records/visits/VisitsScreen';
import { useOrganization } from '#/session/OrganizationProvider';
import type { RouteProps } from '../routeProps';
import { useWorkOrderStack } from '../workOrderProps';

export function VisitsRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <VisitsScreen workOrderId={workOrderId} />;
}

export function TasksRoute({ route }: RouteProps<'Tasks'>) {
  return <TasksScreen {...route.params} />;
}

export function AttachmentsRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <AttachmentsScreen attachedToId={workOrderId} />;
}

export function NotesRoute({ route }: RouteProps<'Notes'>) {
  const { workOrderId } = useWorkOrderStack();
  return <WorkOrderNotesScreen workOrderId={workOrderId} {...route.params} />;
}

export function ActivityFeedRoute({ navigation, route }: RouteProps<'ActivityFeed'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <ActivityFeedScreen
      {...route.params}
      workOrderId={workOrderId}
      onShowQuote={(params) => openRoute(navigation, 'Quote', { screen: 'Quote', params })}
    />
  );
}

export function SupportRequestsRoute({ navigation }: RouteProps<'SupportRequests'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <SupportRequestsScreen
      workOrderId={workOrderId}
      onCreate={() => openRoute(navigation, 'CreateSupportRequest', {})}
      onShowSupportRequest={(escalationId) => openRoute(navigation, 'SupportRequest', { escalationId })}
    />
  );
}

export function SupportRequestRoute({ route }: RouteProps<'SupportRequest'>) {
  return <SupportRequestScreen {...route.params} />;
}

export function CreateSupportRequestRoute({ route }: RouteProps<'CreateSupportRequest'>) {
  const { workOrderId } = useWorkOrderStack();
  const { client } = useOrganization();
  if (!client) return null;
  return <EscalationScreen {...route.params} sourceOrgId={client.id} workOrderId={workOrderId} />;
}
