import { useEffect } from 'react';
import { useToast } from '#/components/feedback/ToastProvider';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { editedFields } from '#/requests/editedFields';
import { type FormOpening, getObstacle } from '#/requests/formOpenings';
import { getStoredValues } from '#/requests/initialValues';
import {
  Facility_WorkOrderForm_GetWorkOrderDocument as GetWorkOrder,
  useFacility_EditWorkOrderForm_GetPerformanceProfileQuery,
} from '#/requests/requests.generated';
import type { SubmitForm } from '#/requests/submission';
import { useEditRequest } from '#/requests/useEditRequest';
import type { StoredWorkOrder } from '#/requests/useSendRequest';
import { useInitialRecord } from '#/screen/useInitialRecord';
import { WaitingScreen } from '#/screen/WaitingScreen';
import { WorkOrderFormStrings } from '#/strings/WorkOrderFormStrings';
import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import { WorkOrderFormStack } from './WorkOrderFormStack';

type Props = FormOpening & {
  workOrderId: string;
  /** Leads elsewhere than back. */
  onEdited(workOrderId: string): void;
};

/** The form of a work order that exists: to triage it, to send it on, or to change who looks after it. */
export function EditWorkOrderFormStack({ workOrderId, ...props }: Props) {
  const { result, beginning: workOrder } = useInitialRecord(
    GetWorkOrder,
    { id: workOrderId },
    'workOrder',
    editedFields,
  );
  const obstacle = workOrder && getObstacle(workOrder, props);
  const { showToast } = useToast();
  const close = useCloseScreen();
  useEffect(() => {
    if (!obstacle) return;
    showToast(obstacle, { variant: 'warning' });
    close(() => props.onEdited(workOrderId));
  }, [obstacle]);

  const vendorId = obstacle ? undefined : workOrder?.requestedVendor?.id;
  const profile = useFacility_EditWorkOrderForm_GetPerformanceProfileQuery({
    variables: { vendorId: vendorId ?? '' },
    skip: !vendorId,
  });
  if (workOrder && !obstacle && !profile.loading) {
    const initialValues = getStoredValues(workOrder, profile.data?.vendorPerformanceProfile);
    return <EditForm {...props} workOrder={workOrder} initialValues={initialValues} />;
  }
  return <WaitingScreen result={workOrder ? profile : result} background="content" />;
}

type FormProps = Omit<Props, 'workOrderId'> & {
  workOrder: StoredWorkOrder;
  initialValues: WorkOrderFormValues;
};

function EditForm({
  workOrder,
  initialValues,
  requestType,
  firstStep,
  submitAfterEdited,
  onEdited,
}: FormProps) {
  const close = useCloseScreen();
  const { sendRequest, isBusy } = useEditRequest({ workOrder, requestType, submitAfterEdited });

  const submit: SubmitForm = async (submission, closeTimeline) => {
    const saved = await sendRequest(submission);
    if (!saved) return;
    closeTimeline?.();
    close(() => onEdited(saved.id));
  };

  return (
    <WorkOrderFormStack
      requestType={requestType}
      originalWorkOrderId={workOrder.callbackOriginalWorkOrder?.id ?? null}
      initialValues={initialValues}
      correlationId={workOrder.correlationId ?? undefined}
      // Nobody can be found for a work order that was raised without a category.
      firstStep={workOrder.serviceCategory ? firstStep : 'GeneralInfo'}
      submitLabel={
        submitAfterEdited ? WorkOrderFormStrings.submitLabel : WorkOrderFormStrings.saveWorkOrderLabel
      }
      isEditing
      loading={isBusy}
      onSubmit={submit}
      onCancel={() => close()}
    />
  );
}
