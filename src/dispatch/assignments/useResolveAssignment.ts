import type { DocumentNode } from '@apollo/client';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { alert } from '#/platform/alert';
import { NoLongerPossible } from '#/screen/changeRequests';
import { WorkOrderSummaryScreenStrings as Strings } from '#/strings/WorkOrderSummaryScreenStrings';
import { useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';
import { isStaffAtWork } from '../staff/isStaffAtWork';

type Save = ReturnType<typeof useSaveWorkOrder>['save'];

type Props = {
  workOrderId: string;
  assignmentId: string;
  refetch?: readonly DocumentNode[];
  onCompleted?(): void;
};

/**
 * Reports how an assignment ended: the photos go first, then `report` sends the outcome with them. After that
 * the flow closes, on whichever of its steps the user is; a failure leaves it as it is.
 */
export function useResolveAssignment({ workOrderId, assignmentId, refetch, onCompleted }: Props) {
  const { save, isBusy } = useSaveWorkOrder();
  const close = useCloseScreen();

  const resolve = async (photos: Parameters<Save>[0], report: Parameters<Save>[1], success?: string) => {
    const onFailure = (error: unknown) =>
      error instanceof NoLongerPossible || alert(Strings.errorTitle, Strings.errorMessage);
    // Who rejects work has no assignment.
    const isPossible = assignmentId ? isStaffAtWork(workOrderId, ({ id }) => id === assignmentId) : undefined;
    if (await save(photos, report, { refetch, success, isPossible, onFailure })) close(onCompleted);
  };
  return { resolve, isResolving: isBusy };
}
