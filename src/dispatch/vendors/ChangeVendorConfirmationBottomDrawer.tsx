import { ScrollView } from 'react-native';
import { useLegacyClickReport } from '#/analytics/useClickReport';
import { Button } from '#/components/Button';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { Text } from '#/components/Text';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { WorkOrderScreenStrings as Strings } from '#/strings/WorkOrderScreenStrings';
import { ChangeVendorCard, type VendorContact } from './ChangeVendorCard';
import type { Facility_DispatchScreen_WorkOrderDetailsFragment } from './DispatchScreen.generated';
import type { VendorMatch } from './vendorSelection';

/** The vendor that has the work order, and the one that gets it instead. */
export type VendorChange = {
  newVendorMatch: VendorMatch;
  currentVendor: VendorContact;
  newVendor: VendorContact;
};

type Props = {
  /** The drawer is open while this is set. */
  change: VendorChange | undefined;
  onSubmit(newVendorMatch: VendorMatch): void;
  onClose(): void;
  workOrder: Facility_DispatchScreen_WorkOrderDetailsFragment;
  dispatchContext: VendorMatchesInput;
};

/** Asks the user to confirm that another vendor gets the work order. */
export function ChangeVendorConfirmationBottomDrawer(props: Props) {
  const { change, onSubmit, onClose, workOrder, dispatchContext } = props;
  const reportLegacyClick = useLegacyClickReport();

  const submit = (newVendorMatch: VendorMatch) => {
    reportLegacyClick({
      trackingId: 'submit_work_order',
      facility_id: workOrder.facility.id,
      service_category: workOrder.serviceCategory,
      requires_review: true,
      correlation_id: dispatchContext.correlationId,
    });
    onSubmit(newVendorMatch);
  };

  return (
    <BottomDrawer
      visible={change !== undefined}
      title={Strings.changeVendorConfirmation}
      onDismiss={onClose}
      disableBottomSafeAreaInset
    >
      {change && (
        <>
          <ScrollView contentContainerStyle={{ padding: 24, gap: 16 }}>
            <Text lineHeight={1.5} color="subdued">
              {Strings.changeVendorDescription}
            </Text>
            <ChangeVendorCard
              workOrderTitle={workOrder.title}
              vendor={change.currentVendor}
              vendorVariant="cancelled"
            />
            <ChangeVendorCard
              workOrderTitle={workOrder.title}
              vendor={change.newVendor}
              vendorVariant="new"
            />
          </ScrollView>
          <AnchoredFrame>
            <ButtonGroup>
              <Button onPress={() => submit(change.newVendorMatch)}>{Strings.changeVendor}</Button>
              <Button kind="outlined" onPress={onClose}>
                {Strings.rejectCancel}
              </Button>
            </ButtonGroup>
          </AnchoredFrame>
        </>
      )}
    </BottomDrawer>
  );
}
