import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { CancelWorkOrderScreen } from '#/changes/cancel/CancelWorkOrderScreen';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import type { DailyMenuLists } from '#/dailyMenu/dailyMenuRoutes';
import { EscalationsScreen } from '#/dailyMenuLists/escalations/EscalationsScreen';
import { FollowUpListScreen } from '#/dailyMenuLists/followUpList/FollowUpListScreen';
import { InternalRequestsFollowUpListScreen } from '#/dailyMenuLists/internalRequests/InternalRequestsFollowUpListScreen';
import { NeedsInvoiceApprovalScreen } from '#/dailyMenuLists/invoices/NeedsInvoiceApprovalScreen';
import { NeedsPaymentScreen } from '#/dailyMenuLists/invoices/NeedsPaymentScreen';
import { PastDueVisitsScreen } from '#/dailyMenuLists/pastDueVisits/PastDueVisitsScreen';
import { DispatchScreen } from '#/dispatch/vendors/DispatchScreen';
import type { DispatchParams } from '#/dispatch/vendors/useCyovDispatch';
import { openRoute } from '#/navigation/openRoute';
import type { FlaggedInvoiceFeedbackParams } from '#/quotes/invoices/ClientFlaggedSection';
import { FlaggedInvoiceFeedbackScreen } from '#/quotes/invoices/FlaggedInvoiceFeedbackScreen';
import { NotThereYetScreen } from '#/screen/NotThereYetScreen';
import { EditWorkOrderScreen } from '#/workOrderForm/EditWorkOrderScreen';

/** The lists, and what can be done from them. */
export type DailyMenuRoutes = DailyMenuLists & {
  Dispatch: DispatchParams;
  Assignment: undefined;
  AssignmentResolution: undefined;
  EditWorkOrder: undefined;
  Edit: { workOrderId: string };
  ChangeRequestType: undefined;
  Triage: undefined;
  Cancel: { workOrderId: string };
  FlaggedInvoiceFeedback: FlaggedInvoiceFeedbackParams;
  InternalScheduling: undefined;
};

const Stack = createNativeStackNavigator<DailyMenuRoutes>();

/** The daily menu's lists, and what can be done from them. It always opens on a list by its name. */
export const DailyMenuStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="AssignedToMe" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="NeedsTriage" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="NeedsVendor" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="NeedsQuoteApproval" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="NeedsInvoiceApproval" getComponent={() => NeedsInvoiceApprovalRoute} />
    <Stack.Screen name="NeedsPayment" getComponent={() => NeedsPaymentRoute} />
    <Stack.Screen name="FollowUpList" getComponent={() => FollowUpListRoute} />
    <Stack.Screen
      name="InternalRequestsFollowUpList"
      getComponent={() => InternalRequestsFollowUpListRoute}
    />
    <Stack.Screen name="RecentNotes" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="PinnedWorkOrders" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="Escalations" getComponent={() => EscalationsRoute} />
    <Stack.Screen name="UpcomingVisits" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="EquipmentSpend" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="ActiveBudgets" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="PastDueVisits" getComponent={() => PastDueVisitsRoute} />
    <Stack.Screen name="Incidents" getComponent={() => NotThereYetScreen} />

    <Stack.Screen name="Dispatch">{({ route }) => <DispatchScreen {...route.params} />}</Stack.Screen>
    <Stack.Screen name="Assignment" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="AssignmentResolution" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="EditWorkOrder" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="Edit">{({ route }) => <EditWorkOrderScreen {...route.params} />}</Stack.Screen>
    <Stack.Screen name="ChangeRequestType" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="Triage" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="Cancel">{({ route }) => <CancelWorkOrderScreen {...route.params} />}</Stack.Screen>
    <Stack.Screen name="FlaggedInvoiceFeedback">
      {({ route }) => <FlaggedInvoiceFeedbackScreen {...route.params} />}
    </Stack.Screen>
    <Stack.Screen name="InternalScheduling" getComponent={() => NotThereYetScreen} />
  </Stack.Navigator>
);

function FollowUpListRoute() {
  const { onShowWorkOrder } = useDailyMenuContext();
  return <FollowUpListScreen onShowWorkOrder={onShowWorkOrder} />;
}

function PastDueVisitsRoute() {
  const { onShowWorkOrder } = useDailyMenuContext();
  return <PastDueVisitsScreen onShowWorkOrder={onShowWorkOrder} />;
}

function InternalRequestsFollowUpListRoute() {
  const { onShowWorkOrder } = useDailyMenuContext();
  return <InternalRequestsFollowUpListScreen onShowWorkOrder={onShowWorkOrder} />;
}

function EscalationsRoute() {
  const { onShowWorkOrder } = useDailyMenuContext();
  return <EscalationsScreen onShowWorkOrder={onShowWorkOrder} />;
}

type RouteProps<Name extends keyof DailyMenuRoutes> = NativeStackScreenProps<DailyMenuRoutes, Name>;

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
