import { useState } from 'react';
import { Button } from '#/components/Button';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { getFullName } from '#/session/getFullName';
import { DispatchScreenStrings as Strings } from '#/strings/DispatchScreenStrings';
import { getProblem } from '#/workOrderForm/issue';
import type { useValidateTimeline } from '#/workOrderForm/useValidateTimeline';
import type { Facility_DispatchScreen_WorkOrderDetailsFragment } from './DispatchScreen.generated';
import type { DispatchNoteContext } from './dispatchNote';
import { InvitedVendorDispatchBottomDrawer } from './InvitedVendorDispatchBottomDrawer';
import type { DispatchParams } from './useCyovDispatch';
import { isInvited, type VendorSelection } from './vendorSelection';

type WorkOrder = Facility_DispatchScreen_WorkOrderDetailsFragment;

type Props = Pick<DispatchParams, 'onSubmit'> & {
  dispatchContext: VendorMatchesInput;
  workOrder: WorkOrder;
  selectedOption: VendorSelection;
  validateTimeline: ReturnType<typeof useValidateTimeline>['validateTimeline'];
  isBusy: boolean;
};

const getNoteContext = (
  workOrder: WorkOrder,
  { serviceCategory }: VendorMatchesInput,
): DispatchNoteContext => {
  const { pointOfContact, facility, title } = workOrder;
  return {
    pointOfContactName:
      pointOfContact?.fullName || (pointOfContact?.user ? getFullName(pointOfContact.user) : ''),
    facilityName: facility.name,
    facilityAddress: facility.address ?? '',
    serviceCategory,
    issueDescription: getProblem(title),
  };
};

/** Sends the work order to the chosen vendor. First, the user may have to write a note or choose a new timeline. */
export function BottomButton({
  dispatchContext,
  onSubmit,
  workOrder,
  selectedOption,
  validateTimeline,
  isBusy,
}: Props) {
  const close = useCloseScreen();
  const [isNoteOpen, setNoteOpen] = useState(false);
  const { vendorMatch, cyovData } = selectedOption;

  const submit = (dispatchNote?: string, isCustomDispatchNote?: boolean) => {
    if (!vendorMatch) return;
    return validateTimeline({
      facilityId: workOrder.facility.id,
      expectedServiceTimeline: workOrder.expectedServiceTimeline?.key,
      expectedArrivalTime: workOrder.firstVisitExpectedArrivalTime,
      schedulingNotes: workOrder.firstVisitSchedulingNotes,
      async onTimelineValid() {
        if (await onSubmit(vendorMatch, undefined, cyovData, dispatchNote, isCustomDispatchNote)) close();
      },
      async onTimelineInvalid(newTimeline, closeTimelineScreen) {
        if (!(await onSubmit(vendorMatch, newTimeline, cyovData, dispatchNote, isCustomDispatchNote))) return;
        closeTimelineScreen();
        close();
      },
    });
  };

  return (
    <>
      <Button
        disabled={!vendorMatch}
        loading={isBusy}
        showLoadingSpinner
        onPress={() => (isInvited(vendorMatch) ? setNoteOpen(true) : submit())}
      >
        {Strings.submitButtonLabel}
      </Button>
      {isInvited(vendorMatch) && (
        <InvitedVendorDispatchBottomDrawer
          // The note to one vendor must not appear for another.
          key={vendorMatch?.vendor.id}
          visible={isNoteOpen}
          onDismiss={() => setNoteOpen(false)}
          defaultDispatchNoteContext={getNoteContext(workOrder, dispatchContext)}
          onSubmit={(note, isCustom) => {
            setNoteOpen(false);
            void submit(note, isCustom);
          }}
        />
      )}
    </>
  );
}
