import { ScrollView } from 'react-native';
import { EventType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { Button } from '#/components/Button';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { Text } from '#/components/Text';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { useFetchVendorProfileQuery } from '#/quotes/ContactBanner.generated';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { WorkOrderScreenStrings as Strings } from '#/strings/WorkOrderScreenStrings';
import { ChangeVendorCard } from './ChangeVendorCard';
import type { Facility_DispatchScreen_WorkOrderDetailsFragment } from './DispatchScreen.generated';
import type { VendorMatch } from './vendorSelection';

type Props = {
  visible: boolean;
  onSubmit(newVendorMatch: VendorMatch): void;
  onDismiss(): void;
  onClose(): void;
  workOrder: Facility_DispatchScreen_WorkOrderDetailsFragment;
  newVendorMatch: VendorMatch;
  dispatchContext: VendorMatchesInput;
};

/** Asks whether the work order shall really go from one vendor to another. */
export function ChangeVendorConfirmationBottomDrawer(props: Props) {
  const { visible, onSubmit, onDismiss, onClose, workOrder, newVendorMatch, dispatchContext } = props;
  const track = useTrack();
  const current = useFetchVendorProfileQuery({
    variables: { vendorId: workOrder.vendor?.id ?? '' },
    skip: !workOrder.vendor,
  }).data?.vendorOrganization;
  const next = useFetchVendorProfileQuery({ variables: { vendorId: newVendorMatch.vendor.id } }).data
    ?.vendorOrganization;
  if (!current || !next) return null;

  const submit = () => {
    track(EventType.ButtonClicked, undefined, {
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
      visible={visible}
      title={Strings.changeVendorConfirmation}
      onDismiss={onDismiss}
      disableBottomSafeAreaInset
    >
      <ScrollView contentContainerStyle={{ padding: 24, gap: 16 }}>
        <Text lineHeight={1.5} color="subdued">
          {Strings.changeVendorDescription}
        </Text>
        <ChangeVendorCard workOrderTitle={workOrder.title} vendor={current} vendorVariant="cancelled" />
        <ChangeVendorCard workOrderTitle={workOrder.title} vendor={next} vendorVariant="new" />
      </ScrollView>
      <AnchoredFrame>
        <ButtonGroup>
          <Button onPress={submit}>{Strings.changeVendor}</Button>
          <Button kind="outlined" onPress={onClose}>
            {Strings.rejectCancel}
          </Button>
        </ButtonGroup>
      </AnchoredFrame>
    </BottomDrawer>
  );
}
