import type { DocumentNode } from '@apollo/client';
import { useNavigation } from '@react-navigation/native';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { whenScreenInFront } from '#/navigation/whenScreenInFront';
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
 * Uploads the photos, and then sends the outcome with `report`. After that, it calls `onCompleted`. Without an
 * `onCompleted`, it closes the flow, whichever step is open. After a failure, the flow stays open.
 */
export function useResolveAssignment({ workOrderId, assignmentId, refetch, onCompleted }: Props) {
  const { save, isBusy } = useSaveWorkOrder();
  const navigation = useNavigation();
  const close = useCloseScreen();

  const resolve = async (photos: Parameters<Save>[0], report: Parameters<Save>[1], success?: string) => {
    // A user who rejects work may have no assignment.
    const isPossible = assignmentId ? isStaffAtWork(workOrderId, ({ id }) => id === assignmentId) : undefined;
    const failureAlert = Strings.errorTitle;
    const isSaved = await save(photos, report, { refetch, success, isPossible, failureAlert });
    if (isSaved) whenScreenInFront(navigation, onCompleted ?? close);
  };
  return { resolve, isResolving: isBusy };
}
