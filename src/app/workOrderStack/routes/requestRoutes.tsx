import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { AnalyticsProductWorkflow } from '#/analytics/events';
import { openRoute } from '#/navigation/openRoute';
import { getChangedTypeOpening, getTriageOpening } from '#/requests/formOpenings';
import { RequestTypeScreen } from '#/requests/RequestTypeScreen';
import { EditWorkOrderFormStack } from '../../requests/EditWorkOrderFormStack';
import { CallbackFormStack } from '../../requests/NewWorkOrderFormStack';
import type { RouteProps } from '../routeProps';
import { useWorkOrderStack } from '../workOrderProps';

export const TriageRoute = ({ navigation }: RouteProps<'Triage'>) => (
  <RequestTypeScreen
    workOrderId={useWorkOrderStack().workOrderId}
    onRequestTypeSelected={(type) => openRoute(navigation, 'EditWorkOrder', getTriageOpening(type))}
  />
);

export const ChangeRequestTypeRoute = ({ navigation }: RouteProps<'ChangeRequestType'>) => (
  <RequestTypeScreen
    workOrderId={useWorkOrderStack().workOrderId}
    onRequestTypeSelected={(type) => openRoute(navigation, 'EditWorkOrder', getChangedTypeOpening(type))}
  />
);

export const EditWorkOrderRoute = ({ navigation, route }: RouteProps<'EditWorkOrder'>) => (
  <EditWorkOrderFormStack
    {...route.params}
    workOrderId={useWorkOrderStack().workOrderId}
    onEdited={() => openRoute(navigation, 'WorkOrder')}
  />
);

export const CreateCallbackRoute = ({ navigation, route }: RouteProps<'CreateCallback'>) => (
  <AnalyticsContextProvider value={{ productWorkflow: AnalyticsProductWorkflow.CREATE_CALLBACK }}>
    <CallbackFormStack
      requestType={route.params.requestType ?? null}
      originalWorkOrderId={route.params.originalWorkOrderId}
      onSubmitted={() => openRoute(navigation, 'WorkOrder')}
    />
  </AnalyticsContextProvider>
);
