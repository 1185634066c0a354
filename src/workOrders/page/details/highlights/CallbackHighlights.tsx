import { PhoneActionsRefresh } from '#/components/icons/PhoneActionsRefresh';
import { format } from '#/strings/StringTable';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrderOnPage, WorkOrderPageCallbacks } from '../../workOrderPage';
import { Highlight } from './Highlight';

type Props = Pick<WorkOrderPageCallbacks, 'onCreateCallback' | 'onShowWorkOrder'> & {
  workOrder: WorkOrderOnPage;
};

/** Lets the user request a callback if a repair didn't last, and links to the work orders before and after this one. */
export function CallbackHighlights({ workOrder, onCreateCallback, onShowWorkOrder }: Props) {
  const { id, canCreateCallback, canSubmit, requestType, callbackOriginalWorkOrder, callbackWorkOrder } =
    workOrder;
  return (
    <>
      {canCreateCallback && (
        <Highlight
          icon={PhoneActionsRefresh}
          title={WorkOrderScreenStrings.highlightCreateCallbackTitle}
          subtitle={WorkOrderScreenStrings.highlightCreateCallbackSubtitle}
          trackingId="create_callback"
          onPress={() =>
            onCreateCallback({
              workOrderId: id,
              requestType: canSubmit ? (requestType ?? undefined) : undefined,
            })
          }
        />
      )}
      {callbackOriginalWorkOrder && (
        <Highlight
          icon={PhoneActionsRefresh}
          title={format(
            WorkOrderScreenStrings.highlightCallbackOriginalTitle,
            callbackOriginalWorkOrder.code,
          )}
          subtitle={WorkOrderScreenStrings.highlightCallbackOriginalSubtitle}
          trackingId="view_callback_original"
          onPress={() => onShowWorkOrder({ workOrderId: callbackOriginalWorkOrder.id })}
        />
      )}
      {callbackWorkOrder && (
        <Highlight
          icon={PhoneActionsRefresh}
          title={WorkOrderScreenStrings.highlightCallbackTitle}
          subtitle={format(WorkOrderScreenStrings.highlightCallbackSubtitle, callbackWorkOrder.code)}
          trackingId="view_callback"
          onPress={() => onShowWorkOrder({ workOrderId: callbackWorkOrder.id })}
        />
      )}
    </>
  );
}
