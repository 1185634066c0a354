import { Screen } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { EditWorkOrderForm } from './EditWorkOrderForm';
import { useFacility_EditWorkOrderScreen_GetWorkOrderQuery } from './EditWorkOrderScreen.generated';

type Props = { workOrderId: string };

/** Corrects the details of a work order on one page. */
export function EditWorkOrderScreen({ workOrderId }: Props) {
  const result = useFacility_EditWorkOrderScreen_GetWorkOrderQuery({ variables: { id: workOrderId } });
  return (
    <Screen navigationType="back" background="content" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={result.data?.workOrder}>
        {(workOrder) => <EditWorkOrderForm workOrder={workOrder} />}
      </WhenLoaded>
    </Screen>
  );
}
