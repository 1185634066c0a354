import { WorkOrderRequestType } from '#/graphql/schema.generated';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { NewRequestScreenStrings as Strings } from '#/strings/NewRequestScreenStrings';
import { useFacility_RequestTypeScreen_GetWorkOrderQuery } from './RequestTypeScreen.generated';
import { StaffCard, VendorCard } from './typeCards';

type Props = { workOrderId: string; onRequestTypeSelected(requestType: WorkOrderRequestType): void };

/** Asks whether a vendor or the organization's own staff should do the work. */
export function RequestTypeScreen({ workOrderId, onRequestTypeSelected }: Props) {
  const result = useFacility_RequestTypeScreen_GetWorkOrderQuery({ variables: { id: workOrderId } });
  return (
    <Screen navigationType="back" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={result.data?.workOrder}>
        {({ callbackOriginalWorkOrder }) => (
          <ScreenScrollView>
            <ScreenTitle>{Strings.triageTitle}</ScreenTitle>
            <ScreenContent gap={16}>
              <VendorCard onPress={() => onRequestTypeSelected(WorkOrderRequestType.Repair)} />
              {/* Staff can't get a callback, because it repeats the repair of a vendor. */}
              {!callbackOriginalWorkOrder && (
                <StaffCard onPress={() => onRequestTypeSelected(WorkOrderRequestType.AssignToStaffMember)} />
              )}
            </ScreenContent>
          </ScreenScrollView>
        )}
      </WhenLoaded>
    </Screen>
  );
}
