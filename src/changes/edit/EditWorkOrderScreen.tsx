import { useFirstValue } from '#/hooks/useFirstValue';
import { Screen } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { EditWorkOrderForm } from './EditWorkOrderForm';
import { useFacility_EditWorkOrderScreen_GetWorkOrderQuery } from './EditWorkOrderScreen.generated';

type Props = { workOrderId: string };

/** Corrects the details of a work order on one page. */
export function EditWorkOrderScreen({ workOrderId }: Props) {
  const result = useFacility_EditWorkOrderScreen_GetWorkOrderQuery({
    variables: { id: workOrderId },
    // All of it is saved again: what a colleague has changed since the last visit must not be undone.
    fetchPolicy: 'no-cache',
  });
  const workOrder = useFirstValue(result.error ? undefined : result.data?.workOrder);
  return (
    <Screen navigationType="back" background="content" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={workOrder}>
        {(workOrder) => <EditWorkOrderForm workOrder={workOrder} />}
      </WhenLoaded>
    </Screen>
  );
}
