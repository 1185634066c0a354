import type { WorkOrderRequestType } from '#/graphql/schema.generated';
import { ChangeRefused } from '#/screen/useChange';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import {
  Facility_EditWorkOrderForm_EditWorkOrderDocument,
  type Facility_WorkOrderForm_WorkOrderFragment as WorkOrder,
} from '#/workOrderForm/workOrderFormFragments.generated';
import { getEditInput } from './requestInputs';
import type { WorkOrderFormSubmission } from './submission';
import { useSendRequest } from './useSendRequest';

type Options = { workOrder: WorkOrder; requestType: WorkOrderRequestType; submitAfterEdited: boolean };

/** Saves a work order that exists, and sends it on where that was asked for. */
export function useEditRequest({ workOrder, requestType, submitAfterEdited }: Options) {
  const locale = useLocale();
  const { sendRequest, isBusy } = useSendRequest({ requestType, savedMessage: Strings.updateSuccess });
  const { canEditMatchingDetails, pointOfContact } = workOrder;
  const request = {
    requestType,
    canEditMatchingDetails,
    locale,
    storedPhoneNumber: pointOfContact?.phoneNumber,
  };

  const editRequest = ({ formValues }: WorkOrderFormSubmission) =>
    sendRequest(formValues, async (send, images) => {
      const input = {
        ...getEditInput(workOrder.id, formValues, images, request),
        isCallback: workOrder.isCallback,
      };
      const { editWorkOrder } = await send(Facility_EditWorkOrderForm_EditWorkOrderDocument, { input });
      if (!editWorkOrder.workOrder) throw new ChangeRefused();
      const { id, clientStatus, canSubmit } = editWorkOrder.workOrder;
      return { id, clientStatus, mustSubmit: submitAfterEdited && canSubmit };
    });

  return { editRequest, isBusy };
}
