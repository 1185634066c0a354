import { useToast } from '#/components/feedback/ToastProvider';
import { WorkOrderRequestType } from '#/graphql/schema.generated';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';
import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import { getSubmitInput } from './requestInputs';
import { Facility_WorkOrderForm_SubmitWorkOrderDocument } from './requests.generated';

type SaveWith = Parameters<ReturnType<typeof useSaveWorkOrder>['save']>[1];

/** A work order that holds what the form does. */
type SavedRequest = {
  id: string;
  /** It is still to go to a vendor or to staff. */
  mustSubmit: boolean;
  /** Tells how it went, where nothing is left to do. */
  message: string;
};

export const getSubmittedMessage = (requestType: WorkOrderRequestType | null): string =>
  requestType === WorkOrderRequestType.AssignToStaffMember
    ? Strings.requestedTeamMemberSuccess
    : Strings.requestedSuccess;

/** Saves what the form holds as a work order, sends that on where it may go, and tells how it went. */
export function useSendRequest() {
  const { save, isBusy } = useSaveWorkOrder();
  const { showToast } = useToast();

  /** Resolves to nothing after a failure, of which the user knows by then. */
  const sendRequest = async (
    formValues: WorkOrderFormValues,
    saveRequest: (...change: Parameters<SaveWith>) => Promise<SavedRequest>,
  ): Promise<SavedRequest | undefined> => {
    const results: SavedRequest[] = [];
    const isDone = await save(formValues.images, async (send, images) => {
      const saved = await saveRequest(send, images);
      if (!saved.mustSubmit) return results.push(saved);
      const { submitWorkOrder } = await send(Facility_WorkOrderForm_SubmitWorkOrderDocument, {
        input: getSubmitInput(saved.id, formValues),
      });
      const message = getSubmittedMessage(submitWorkOrder.workOrder?.requestType ?? null);
      return results.push({ ...saved, message });
    });
    const [sent] = results;
    if (!isDone || !sent) return undefined;
    showToast(sent.message, { variant: 'success' });
    return sent;
  };

  return { sendRequest, isBusy };
}
