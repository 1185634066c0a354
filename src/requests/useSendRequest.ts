import { useRef } from 'react';
import { useToast } from '#/components/feedback/ToastProvider';
import { type ClientWorkOrderStatus, WorkOrderRequestType } from '#/graphql/schema.generated';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';
import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import { getSubmitInput } from './requestInputs';
import { Facility_WorkOrderForm_SubmitWorkOrderDocument } from './requests.generated';

type SaveWith = Parameters<ReturnType<typeof useSaveWorkOrder>['save']>[1];

/** A work order that holds what the form does. */
type SavedRequest = {
  id: string;
  clientStatus: ClientWorkOrderStatus | null;
  /** It is to go on, to a vendor or to staff. */
  mustSubmit: boolean;
};

type SentRequest = { id: string; isSubmitted: boolean };

type Options = {
  requestType: WorkOrderRequestType | null;
  /** Tells that all went well where the work order goes no further. */
  savedMessage: string;
};

/** Saves what the form holds as a work order, sends that on where it may go, and tells how it went. */
export function useSendRequest({ requestType, savedMessage }: Options) {
  const { save, isBusy } = useSaveWorkOrder();
  const { showToast } = useToast();
  const statusWhenSubmitted = useRef<ClientWorkOrderStatus>(null);
  const submittedMessage =
    requestType === WorkOrderRequestType.AssignToStaffMember
      ? Strings.requestedTeamMemberSuccess
      : Strings.requestedSuccess;

  /** Resolves to nothing after a failure, of which the user knows by then. */
  const sendRequest = async (
    formValues: WorkOrderFormValues,
    saveRequest: (...change: Parameters<SaveWith>) => Promise<SavedRequest>,
  ): Promise<SentRequest | undefined> => {
    const results: SentRequest[] = [];
    const isDone = await save(formValues.images, async (send, images, ask) => {
      const { id, clientStatus, mustSubmit } = await saveRequest(send, images, ask);
      // The last attempt came through, and only its answer was lost.
      const isSubmitted =
        statusWhenSubmitted.current !== null && statusWhenSubmitted.current !== clientStatus;
      if (mustSubmit && !isSubmitted) {
        statusWhenSubmitted.current = clientStatus;
        await send(Facility_WorkOrderForm_SubmitWorkOrderDocument, { input: getSubmitInput(id, formValues) });
      }
      results.push({ id, isSubmitted: isSubmitted || mustSubmit });
    });
    const [sent] = results;
    if (!isDone || !sent) return undefined;
    showToast(sent.isSubmitted ? submittedMessage : savedMessage, { variant: 'success' });
    return sent;
  };

  return { sendRequest, isBusy };
}
