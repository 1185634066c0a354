import { useCloseStack } from '#/navigation/useCloseStack';
import { alert } from '#/platform/alert';
import { WorkOrderSummaryScreenStrings as Strings } from '#/strings/WorkOrderSummaryScreenStrings';
import { useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';
import { useAssignmentResolutionState } from './assignmentReport';

type Save = ReturnType<typeof useSaveWorkOrder>['save'];

/**
 * Reports how an assignment ended: the photos go first, then `report` sends the outcome with them. After that
 * the flow closes; a failure leaves it as it is.
 */
export function useResolveAssignment() {
  const { refetch, onCompleted } = useAssignmentResolutionState();
  const { save, isBusy } = useSaveWorkOrder();
  const closeStack = useCloseStack();

  const resolve = async (photos: Parameters<Save>[0], report: Parameters<Save>[1], success?: string) => {
    const onFailure = () => alert(Strings.errorTitle, Strings.errorMessage);
    if (await save(photos, report, { refetch, success, onFailure })) closeStack(onCompleted);
  };
  return { resolve, isResolving: isBusy };
}
