import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { CancelWorkOrderScreen } from '#/changes/cancel/CancelWorkOrderScreen';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import type { DailyMenuLists } from '#/dailyMenu/dailyMenuRoutes';
import { FollowUpListScreen } from '#/dailyMenuLists/followUpList/FollowUpListScreen';
import { DispatchScreen } from '#/dispatch/vendors/DispatchScreen';
import type { DispatchParams } from '#/dispatch/vendors/useCyovDispatch';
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
    <Stack.Screen name="NeedsInvoiceApproval" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="NeedsPayment" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="FollowUpList" getComponent={() => FollowUpListRoute} />
    <Stack.Screen name="InternalRequestsFollowUpList" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="RecentNotes" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="PinnedWorkOrders" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="Escalations" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="UpcomingVisits" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="EquipmentSpend" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="ActiveBudgets" getComponent={() => NotThereYetScreen} />
    <Stack.Screen name="PastDueVisits" getComponent={() => NotThereYetScreen} />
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
