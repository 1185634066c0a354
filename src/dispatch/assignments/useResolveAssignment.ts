import type { DocumentNode } from '@apollo/client';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { alert } from '#/platform/alert';
import { type Ask, MovedOn } from '#/screen/useChange';
import { WorkOrderSummaryScreenStrings as Strings } from '#/strings/WorkOrderSummaryScreenStrings';
import { useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';
import { Facility_Assignment_GetAssignmentsDocument as GetAssignments } from '../staff/assignStaff.generated';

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

  const isPossible = async (ask: Ask) => {
    const { workOrder } = await ask(GetAssignments, { workOrderId });
    return !workOrder?.teamMemberAssignments.find(({ id }) => id === assignmentId)?.resolvedAt;
  };

  const resolve = async (photos: Parameters<Save>[0], report: Parameters<Save>[1], success?: string) => {
    const onFailure = (error: unknown) =>
      error instanceof MovedOn || alert(Strings.errorTitle, Strings.errorMessage);
    if (await save(photos, report, { refetch, success, isPossible, onFailure })) close(onCompleted);
  };
  return { resolve, isResolving: isBusy };
}
