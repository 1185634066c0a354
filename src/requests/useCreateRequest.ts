import { useRef } from 'react';
import { WorkOrderRequestType } from '#/graphql/schema.generated';
import { ChangeRefused } from '#/screen/useChange';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { Facility_EditWorkOrderForm_EditWorkOrderDocument } from '#/workOrderForm/workOrderFormFragments.generated';
import { getCreateInput, getEditInput } from './requestInputs';
import { Facility_WorkOrderForm_CreateWorkOrderDocument } from './requests.generated';
import type { WorkOrderFormSubmission } from './submission';
import { useSendRequest } from './useSendRequest';

type Options = { requestType: WorkOrderRequestType | null; originalWorkOrderId?: string };

/**
 * Makes a new work order and sends it on. One that was made, but didn't get any further, is used again by the next
 * attempt, so that there is never a second one. Where the app was never told of it, the service knows it by the
 * correlation id.
 */
export function useCreateRequest({ requestType, originalWorkOrderId }: Options) {
  const locale = useLocale();
  const { sendRequest, isBusy } = useSendRequest({
    requestType,
    savedMessage:
      requestType === WorkOrderRequestType.AssignToStaffMember
        ? Strings.requestedTeamMemberSuccess
        : Strings.requestToTriageSuccess,
  });
  const created = useRef<{ id: string; facilityId: string | undefined }>(null);

  const createRequest = (submission: WorkOrderFormSubmission) => {
    const { formValues } = submission;
    const facilityId = formValues.facility?.id;

    return sendRequest(formValues, async (send, images) => {
      const former = created.current;
      // A work order stays at its facility.
      if (former && former.facilityId === facilityId) {
        const request = { requestType, canEditMatchingDetails: true, locale };
        // What the former attempt noted for a timeline goes with it.
        const input = {
          firstVisitSchedulingNotes: '',
          ...getEditInput(former.id, formValues, images, request),
        };
        const { editWorkOrder } = await send(Facility_EditWorkOrderForm_EditWorkOrderDocument, { input });
        if (!editWorkOrder.workOrder) throw new ChangeRefused();
        const { id, clientStatus, canSubmit } = editWorkOrder.workOrder;
        return { id, clientStatus, mustSubmit: canSubmit };
      }
      const input = getCreateInput(submission, images, { requestType, originalWorkOrderId, locale });
      const { createWorkOrderV2 } = await send(Facility_WorkOrderForm_CreateWorkOrderDocument, { input });
      if (!createWorkOrderV2.workOrder) throw new ChangeRefused();
      const { id, clientStatus, canSubmit } = createWorkOrderV2.workOrder;
      created.current = { id, facilityId };
      return { id, clientStatus, mustSubmit: canSubmit };
    });
  };

  return { createRequest, isBusy };
}
