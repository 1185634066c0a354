import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { AnalyticsProductWorkflow } from '#/analytics/events';
import { WorkOrderRequestType } from '#/graphql/schema.generated';
import { openRoute } from '#/navigation/openRoute';
import { NotThereYetScreen } from '#/screen/NotThereYetScreen';
import { FetchWorkOrderDetailsDataDocument } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';
import type { RouteProps } from '../routeProps';
import { useProps } from '../workOrderProps';
import type { EditWorkOrderParams } from '../workOrderRoutes';

/** How the form opens once a triaged work order has its request type. */
export const getTriageForm = (requestType: WorkOrderRequestType) =>
  ({
    requestType,
    submitAfterEdited: true,
    screen: requestType === WorkOrderRequestType.AssignToStaffMember ? 'FacilityInfo' : 'Scheduling',
  }) satisfies Partial<EditWorkOrderParams>;

/** How the form opens once the request type was changed. */
export const getChangedTypeForm = (requestType: WorkOrderRequestType) =>
  ({ requestType, submitAfterEdited: false, screen: 'GeneralInfo' }) satisfies Partial<EditWorkOrderParams>;

export function TriageRoute({ navigation }: RouteProps<'Triage'>) {
  const { workOrderId } = useProps();
  return (
    <NotThereYetScreen
      workOrderId={workOrderId}
      onRequestTypeSelected={(requestType: WorkOrderRequestType) =>
        openRoute(navigation, 'EditWorkOrder', {
          ...getTriageForm(requestType),
          onCancelled: () => navigation.goBack(),
          onEdited: () => navigation.pop(2),
        })
      }
    />
  );
}

export function ChangeRequestTypeRoute({ navigation }: RouteProps<'ChangeRequestType'>) {
  const { workOrderId } = useProps();
  return (
    <NotThereYetScreen
      workOrderId={workOrderId}
      onRequestTypeSelected={(requestType: WorkOrderRequestType) =>
        openRoute(navigation, 'EditWorkOrder', {
          ...getChangedTypeForm(requestType),
          onCancelled: () => navigation.goBack(),
          onEdited: () => navigation.pop(2),
        })
      }
    />
  );
}

export function EditWorkOrderRoute({ route }: RouteProps<'EditWorkOrder'>) {
  const { workOrderId } = useProps();
  return (
    <NotThereYetScreen
      {...route.params}
      workOrderId={workOrderId}
      refetchQueries={[{ query: FetchWorkOrderDetailsDataDocument, variables: { workOrderId } }]}
    />
  );
}

export function CreateCallbackRoute({ navigation, route }: RouteProps<'CreateCallback'>) {
  const { requestType, originalWorkOrderId } = route.params;
  return (
    <AnalyticsContextProvider value={{ productWorkflow: AnalyticsProductWorkflow.CREATE_CALLBACK }}>
      <NotThereYetScreen
        requestType={requestType}
        originalWorkOrderId={originalWorkOrderId}
        onSubmitted={() => openRoute(navigation, 'WorkOrder', {})}
        onCancelled={() => navigation.goBack()}
      />
    </AnalyticsContextProvider>
  );
}
