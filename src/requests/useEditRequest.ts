import type { WorkOrderRequestType } from '#/graphql/schema.generated';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { getStoredValues } from './initialValues';
import { type StoredWorkOrder, useSendRequest } from './useSendRequest';

type Options = { workOrder: StoredWorkOrder; requestType: WorkOrderRequestType; submitAfterEdited: boolean };

/** Saves the user's changes to a work order. Also submits the work order if `submitAfterEdited` is set. */
export function useEditRequest({ workOrder, requestType, submitAfterEdited }: Options) {
  return useSendRequest({
    requestType,
    isSentOn: submitAfterEdited,
    savedMessage: Strings.updateSuccess,
    workOrder: {
      id: workOrder.id,
      facilityId: workOrder.facility.id,
      values: getStoredValues(workOrder, undefined),
      photos: workOrder.images.map(({ url }) => ({ url })),
      dispatchState: workOrder,
      canSubmit: workOrder.canSubmit,
      canEditMatchingDetails: workOrder.canEditMatchingDetails,
      storedPhoneNumber: workOrder.pointOfContact?.phoneNumber,
    },
  });
}
