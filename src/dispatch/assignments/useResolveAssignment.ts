import type { DocumentNode } from '@apollo/client';
import { useApi } from '#/api/ApiProvider';
import { Endpoints } from '#/api/hosts';
import { useToast } from '#/components/feedback/ToastProvider';
import { useCloseStack } from '#/navigation/useCloseStack';
import { alert } from '#/platform/alert';
import { type Send, useChange } from '#/screen/useChange';
import { WorkOrderSummaryScreenStrings as Strings } from '#/strings/WorkOrderSummaryScreenStrings';

type Photo = { uri: string };

/** The assignment that the user may report on. The service refuses to resolve none. */
export const findAssignmentId = (
  assignments: readonly { id: string; canCompleteAssignment: boolean }[],
): string => assignments.find(({ canCompleteAssignment }) => canCompleteAssignment)?.id ?? '';

/**
 * Reports how an assignment ended: the photos go first, then `report` sends the outcome with them. After that
 * the flow closes; a failure leaves it as it is.
 */
export function useResolveAssignment(onCompleted?: () => void) {
  const { client } = useApi();
  const { showToast } = useToast();
  const { run, isBusy } = useChange();
  const closeStack = useCloseStack();

  const resolve = async (
    photos: readonly Photo[],
    report: (send: Send, photos: { url: string }[]) => Promise<unknown>,
    { refetch, success }: { refetch?: readonly DocumentNode[]; success?: string } = {},
  ) => {
    const isResolved = await run(
      async (send) => {
        const uploaded = photos.length
          ? await client.uploadMultipleFiles(
              Endpoints.image,
              photos.map(({ uri }) => uri),
            )
          : [];
        return report(send, uploaded);
      },
      { refetch, onFailure: () => alert(Strings.errorTitle, Strings.errorMessage) },
    );
    if (!isResolved) return;
    if (onCompleted) onCompleted();
    else closeStack();
    if (success) showToast(success, { variant: 'success' });
  };
  return { resolve, isResolving: isBusy };
}
