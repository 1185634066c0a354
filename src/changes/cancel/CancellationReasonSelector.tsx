import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';
import { useBottomPadding } from '#/components/layout/useBottomPadding';
import { WorkOrderCancellationReason } from '#/graphql/schema.generated';
import { CancelWorkOrderScreenStrings as Strings } from '#/strings/CancelWorkOrderScreenStrings';
import { get } from '#/strings/StringTable';

const reasons = [
  WorkOrderCancellationReason.IssueResolved,
  WorkOrderCancellationReason.Duplicate,
  WorkOrderCancellationReason.SubmittedByMistake,
  WorkOrderCancellationReason.IssueNotHandledByTavo,
  WorkOrderCancellationReason.IssueWithQuote,
  WorkOrderCancellationReason.HandledByMaintenancePlan,
  WorkOrderCancellationReason.VendorReassigned,
  WorkOrderCancellationReason.Other,
];

type Props = {
  visible: boolean;
  cancellationReason: WorkOrderCancellationReason | undefined;
  setCancellationReason(reason: WorkOrderCancellationReason): void;
  onDismiss(): void;
};

export function CancellationReasonSelector({
  visible,
  cancellationReason,
  setCancellationReason,
  onDismiss,
}: Props) {
  const reportClick = useClickReport();
  const bottomPadding = useBottomPadding();

  const choose = (reason: WorkOrderCancellationReason) => {
    setCancellationReason(reason);
    reportClick({
      trackingId: 'cancellation_reason_selector',
      elementType: ClickElementType.DROPDOWN_OPTION,
      link: null,
      label: Strings.dropdownLabel,
      option: reason,
    });
    onDismiss();
  };

  return (
    <BottomDrawer
      visible={visible}
      title={Strings.selectorTitle}
      onDismiss={onDismiss}
      disableBottomSafeAreaInset
    >
      <ScrollView contentContainerStyle={{ paddingBottom: bottomPadding }}>
        {reasons.map((reason) => (
          <Fragment key={reason}>
            <Divider />
            <DrawerListItem
              label={get(Strings, reason)}
              isSelected={reason === cancellationReason}
              onPress={() => choose(reason)}
            />
          </Fragment>
        ))}
        <Divider />
      </ScrollView>
    </BottomDrawer>
  );
}
