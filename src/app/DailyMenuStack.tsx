import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';
import { CancelWorkOrderScreen } from '#/changes/cancel/CancelWorkOrderScreen';
import { EditWorkOrderScreen } from '#/changes/edit/EditWorkOrderScreen';
import { ReassignStaffScreen } from '#/changes/staff/ReassignStaffScreen';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import type { DailyMenuLists } from '#/dailyMenu/dailyMenuRoutes';
import { AssignedToMeScreen } from '#/dailyMenuLists/assignedToMe/AssignedToMeScreen';
import { Facility_DailyMenuScreen_GetAssignedToMeWorkOrdersDocument } from '#/dailyMenuLists/assignedToMe/AssignedToMeScreen.generated';
import { ActiveBudgetsScreen } from '#/dailyMenuLists/budgets/ActiveBudgetsScreen';
import { EquipmentSpendScreen } from '#/dailyMenuLists/equipmentSpend/EquipmentSpendScreen';
import { EscalationsScreen } from '#/dailyMenuLists/escalations/EscalationsScreen';
import { FollowUpListScreen } from '#/dailyMenuLists/followUpList/FollowUpListScreen';
import { DailyMenuIncidentsScreen } from '#/dailyMenuLists/incidents/DailyMenuIncidentsScreen';
import { InternalRequestsFollowUpListScreen } from '#/dailyMenuLists/internalRequests/InternalRequestsFollowUpListScreen';
import { NeedsInvoiceApprovalScreen } from '#/dailyMenuLists/invoices/NeedsInvoiceApprovalScreen';
import { NeedsPaymentScreen } from '#/dailyMenuLists/invoices/NeedsPaymentScreen';
import { NeedsTriageScreen } from '#/dailyMenuLists/needsTriage/NeedsTriageScreen';
import { NeedsVendorScreen } from '#/dailyMenuLists/needsVendor/NeedsVendorScreen';
import { PastDueVisitsScreen } from '#/dailyMenuLists/pastDueVisits/PastDueVisitsScreen';
import { PinnedWorkOrdersScreen } from '#/dailyMenuLists/pinned/PinnedWorkOrdersScreen';
import { NeedsQuoteApprovalScreen } from '#/dailyMenuLists/quoteApproval/NeedsQuoteApprovalScreen';
import { RecentNotesScreen } from '#/dailyMenuLists/recentNotes/RecentNotesScreen';
import { UpcomingAppointmentsScreen } from '#/dailyMenuLists/upcomingVisits/UpcomingAppointmentsScreen';
import { AssignmentResolutionStack } from '#/dispatch/assignments/AssignmentResolutionStack';
import {
  type InternalSchedulingParams,
  InternalSchedulingScreen,
} from '#/dispatch/calendar/InternalSchedulingScreen';
import { AssignmentStack } from '#/dispatch/staff/AssignmentStack';
import { DispatchScreen } from '#/dispatch/vendors/DispatchScreen';
import type { DispatchParams } from '#/dispatch/vendors/useCyovDispatch';
import { openRoute } from '#/navigation/openRoute';
import type { FlaggedInvoiceFeedbackParams } from '#/quotes/invoices/ClientFlaggedSection';
import { FlaggedInvoiceFeedbackScreen } from '#/quotes/invoices/FlaggedInvoiceFeedbackScreen';
import {
  assignToStaffOpening,
  type FormOpening,
  getChangedTypeOpening,
  getTriageOpening,
  submitToVendorOpening,
} from '#/requests/formOpenings';
import { RequestTypeScreen } from '#/requests/RequestTypeScreen';
import { stackProps } from '#/screen/stackProps';
import { EditWorkOrderFormStack } from './requests/EditWorkOrderFormStack';

/** The lists of the daily menu, and the screens that open from them. */
export type DailyMenuRoutes = DailyMenuLists & {
  Dispatch: DispatchParams;
  Assignment: ComponentProps<typeof AssignmentStack>;
  AssignmentResolution: ComponentProps<typeof AssignmentResolutionStack>;
  EditWorkOrder: FormOpening & { workOrderId: string };
  Edit: { workOrderId: string };
  ChangeRequestType: { workOrderId: string };
  Triage: { workOrderId: string };
  Cancel: { workOrderId: string };
  ReassignStaff: { workOrderId: string };
  FlaggedInvoiceFeedback: FlaggedInvoiceFeedbackParams;
  InternalScheduling: InternalSchedulingParams;
};

const Stack = createNativeStackNavigator<DailyMenuRoutes>();

/** Contains the daily menu's lists and the screens that open from them. Always open it with the name of a list. */
export function DailyMenuStack() {
  const { onShowWorkOrder, onShowEquipment } = useDailyMenuContext();
  return (
    <Stack.Navigator {...stackProps}>
      <Stack.Screen name="AssignedToMe" getComponent={() => AssignedToMeRoute} />
      <Stack.Screen name="NeedsTriage" getComponent={() => NeedsTriageRoute} />
      <Stack.Screen name="NeedsVendor" getComponent={() => NeedsVendorRoute} />
      <Stack.Screen name="NeedsQuoteApproval">
        {() => <NeedsQuoteApprovalScreen onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="NeedsInvoiceApproval" getComponent={() => NeedsInvoiceApprovalRoute} />
      <Stack.Screen name="NeedsPayment" getComponent={() => NeedsPaymentRoute} />
      <Stack.Screen name="FollowUpList">
        {() => <FollowUpListScreen onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="InternalRequestsFollowUpList">
        {() => <InternalRequestsFollowUpListScreen onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="RecentNotes">
        {() => <RecentNotesScreen onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="Escalations">
        {() => <EscalationsScreen onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="UpcomingVisits">
        {() => <UpcomingAppointmentsScreen onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="EquipmentSpend">
        {() => <EquipmentSpendScreen onShowEquipment={onShowEquipment} />}
      </Stack.Screen>
      <Stack.Screen name="ActiveBudgets" getComponent={() => ActiveBudgetsScreen} />
      <Stack.Screen name="PastDueVisits">
        {() => <PastDueVisitsScreen onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="Incidents" getComponent={() => DailyMenuIncidentsScreen} />

      <Stack.Screen name="Dispatch">{({ route }) => <DispatchScreen {...route.params} />}</Stack.Screen>
      <Stack.Screen name="AssignmentResolution">
        {({ route }) => (
          <AssignmentResolutionStack
            {...route.params}
            refetch={[Facility_DailyMenuScreen_GetAssignedToMeWorkOrdersDocument]}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="EditWorkOrder" getComponent={() => EditWorkOrderRoute} />
      <Stack.Screen name="Edit">{({ route }) => <EditWorkOrderScreen {...route.params} />}</Stack.Screen>
      <Stack.Screen name="Triage" getComponent={() => TriageRoute} />
      <Stack.Screen name="Cancel">{({ route }) => <CancelWorkOrderScreen {...route.params} />}</Stack.Screen>
      <Stack.Screen name="ReassignStaff">
        {({ route }) => <ReassignStaffScreen {...route.params} />}
      </Stack.Screen>
      <Stack.Screen name="FlaggedInvoiceFeedback">
        {({ route }) => <FlaggedInvoiceFeedbackScreen {...route.params} />}
      </Stack.Screen>
      <Stack.Screen name="InternalScheduling">
        {({ route, navigation }) => (
          <InternalSchedulingScreen
            {...route.params}
            refetch={[Facility_DailyMenuScreen_GetAssignedToMeWorkOrdersDocument]}
            onScheduled={() => {
              navigation.goBack();
              onShowWorkOrder({ workOrderId: route.params.workOrderId });
            }}
          />
        )}
      </Stack.Screen>

      {/* Nothing leads here yet. */}
      <Stack.Screen name="PinnedWorkOrders" getComponent={() => PinnedWorkOrdersScreen} />
      <Stack.Screen name="Assignment">{({ route }) => <AssignmentStack {...route.params} />}</Stack.Screen>
      <Stack.Screen name="ChangeRequestType" getComponent={() => ChangeRequestTypeRoute} />
    </Stack.Navigator>
  );
}

type RouteProps<Name extends keyof DailyMenuRoutes> = NativeStackScreenProps<DailyMenuRoutes, Name>;

function AssignedToMeRoute({ navigation }: RouteProps<'AssignedToMe'>) {
  const { onShowWorkOrder } = useDailyMenuContext();
  return (
    <AssignedToMeScreen
      onShowWorkOrder={onShowWorkOrder}
      onShowAssignment={(workOrder) =>
        openRoute(navigation, 'EditWorkOrder', { ...workOrder, ...assignToStaffOpening })
      }
      onShowReassignStaff={(workOrder) => openRoute(navigation, 'ReassignStaff', workOrder)}
      onShowSubmit={(workOrder) =>
        openRoute(navigation, 'EditWorkOrder', { ...workOrder, ...submitToVendorOpening })
      }
      onShowAssignmentResolution={(params) => openRoute(navigation, 'AssignmentResolution', params)}
      onShowInternalScheduling={(params) => openRoute(navigation, 'InternalScheduling', params)}
    />
  );
}

function NeedsTriageRoute({ navigation }: RouteProps<'NeedsTriage'>) {
  const { onShowWorkOrder } = useDailyMenuContext();
  return (
    <NeedsTriageScreen
      onShowWorkOrder={onShowWorkOrder}
      onShowTriage={(workOrder) => openRoute(navigation, 'Triage', workOrder)}
      onShowCancel={(workOrder) => openRoute(navigation, 'Cancel', workOrder)}
      onShowEdit={(workOrder) => openRoute(navigation, 'Edit', workOrder)}
    />
  );
}

function NeedsVendorRoute({ navigation }: RouteProps<'NeedsVendor'>) {
  const { onShowWorkOrder } = useDailyMenuContext();
  return (
    <NeedsVendorScreen
      onShowWorkOrder={onShowWorkOrder}
      onShowDispatch={(params) => openRoute(navigation, 'Dispatch', params)}
    />
  );
}

function NeedsInvoiceApprovalRoute({ navigation }: RouteProps<'NeedsInvoiceApproval'>) {
  const { onShowWorkOrder } = useDailyMenuContext();
  return (
    <NeedsInvoiceApprovalScreen
      onShowWorkOrder={onShowWorkOrder}
      onShowFlaggedInvoiceFeedback={(params) => openRoute(navigation, 'FlaggedInvoiceFeedback', params)}
    />
  );
}

function NeedsPaymentRoute({ navigation }: RouteProps<'NeedsPayment'>) {
  const { onShowWorkOrder } = useDailyMenuContext();
  return (
    <NeedsPaymentScreen
      onShowWorkOrder={onShowWorkOrder}
      onShowFlaggedInvoiceFeedback={(params) => openRoute(navigation, 'FlaggedInvoiceFeedback', params)}
    />
  );
}

const TriageRoute = ({ navigation, route: { params } }: RouteProps<'Triage'>) => (
  <RequestTypeScreen
    {...params}
    onRequestTypeSelected={(type) =>
      openRoute(navigation, 'EditWorkOrder', { ...params, ...getTriageOpening(type) })
    }
  />
);

const ChangeRequestTypeRoute = ({ navigation, route: { params } }: RouteProps<'ChangeRequestType'>) => (
  <RequestTypeScreen
    {...params}
    onRequestTypeSelected={(type) =>
      openRoute(navigation, 'EditWorkOrder', { ...params, ...getChangedTypeOpening(type) })
    }
  />
);

function EditWorkOrderRoute({ navigation, route }: RouteProps<'EditWorkOrder'>) {
  const { onShowWorkOrder } = useDailyMenuContext();
  return (
    <EditWorkOrderFormStack
      {...route.params}
      onEdited={(workOrderId) => {
        // Go back to the list first, so that it is below the work order.
        navigation.popToTop();
        onShowWorkOrder({ workOrderId });
      }}
    />
  );
}
