import type { DocumentNode } from '@apollo/client';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { alert } from '#/platform/alert';
import { WorkOrderSummaryScreenStrings as Strings } from '#/strings/WorkOrderSummaryScreenStrings';
import { useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';

type Save = ReturnType<typeof useSaveWorkOrder>['save'];

type Props = { refetch?: readonly DocumentNode[]; onCompleted?(): void };

/**
 * Reports how an assignment ended: the photos go first, then `report` sends the outcome with them. After that
 * the flow closes, on whichever of its steps the user is; a failure leaves it as it is.
 */
export function useResolveAssignment({ refetch, onCompleted }: Props) {
  const { save, isBusy } = useSaveWorkOrder();
  const close = useCloseScreen();

  const resolve = async (photos: Parameters<Save>[0], report: Parameters<Save>[1], success?: string) => {
    const onFailure = () => alert(Strings.errorTitle, Strings.errorMessage);
    if (await save(photos, report, { refetch, success, onFailure })) close(onCompleted);
  };
  return { resolve, isResolving: isBusy };
}
