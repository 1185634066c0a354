import { Fragment, useState } from 'react';
import { ScrollView } from 'react-native';
import { Button } from '#/components/Button';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import { Facility_DailyMenuScreen_GetPastDueVisitCountDocument } from '#/dailyMenu/overview/getInformationRows.generated';
import { EscalationChannel, WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { useChange } from '#/screen/useChange';
import { UpdateWorkOrderStatusSubtitle as Subtitles } from '#/strings/UpdateWorkOrderStatusSubtitle';
import { UpdateWorkOrderStatusTitle as Titles } from '#/strings/UpdateWorkOrderStatusTitle';
import {
  Facility_DailyMenuScreen_GetPastDueVisitWorkOrdersDocument,
  type Facility_DailyMenuScreen_PastDueVisitWorkOrderFragment,
} from './PastDueVisitsScreen.generated';
import {
  Facility_DailyMenuScreen_CreateWorkOrderEscalationDocument,
  StartFindingQuoteActivityDocument,
  StartSchedulingActivityDocument,
  StartSiteVisitActivityDocument,
  StartSourcingPartsActivityDocument,
} from './UpdateStatusDropdown.generated';

export type PastDueWorkOrder = Facility_DailyMenuScreen_PastDueVisitWorkOrderFragment;

const outcomes = Object.keys(Subtitles) as (keyof typeof Subtitles)[];

type Props = {
  visible: boolean;
  onDismiss(): void;
  workOrder: PastDueWorkOrder | undefined;
  isWorkOrderUpdated(updated: boolean): void;
};

/** Asks what came of a visit that nobody reported on. */
export const UpdateStatusDropdown = ({ visible, onDismiss, ...props }: Props) => (
  <BottomDrawer visible={visible} title={Titles.title} onDismiss={onDismiss} disableBottomSafeAreaInset>
    <OutcomeForm onDismiss={onDismiss} {...props} />
  </BottomDrawer>
);

/** Lives only while the drawer is open, and the choice with it. */
function OutcomeForm({ onDismiss, workOrder, isWorkOrderUpdated }: Omit<Props, 'visible'>) {
  const { clientId, onShowCompleteWorkOrder } = useDailyMenuContext();
  const { run, isBusy } = useChange();
  const [chosen, setChosen] = useState<(typeof outcomes)[number]>();

  const submit = async () => {
    if (!chosen || !workOrder) return;
    const { id, upcomingAppointment } = workOrder;
    if (chosen === 'workOrderCompleted') {
      onDismiss();
      return onShowCompleteWorkOrder({ workOrderId: id });
    }
    const isUpdated = await run(
      async (send) => {
        if (upcomingAppointment) {
          await send(StartSiteVisitActivityDocument, {
            input: {
              workOrder: id,
              appointment: upcomingAppointment.id,
              images: [],
              facilityManagerName: '',
            },
          });
          isWorkOrderUpdated(true);
        }
        switch (chosen) {
          case 'escalateToTavo':
            return send(Facility_DailyMenuScreen_CreateWorkOrderEscalationDocument, {
              input: {
                workOrder: id,
                reason: WorkOrderEscalationReason.VendorNoShow,
                sourceOrg: clientId,
                channel: EscalationChannel.App,
              },
            });
          case 'awaitingQuote':
            return send(StartFindingQuoteActivityDocument, { input: { workOrder: id } });
          case 'awaitingParts':
            return send(StartSourcingPartsActivityDocument, { input: { workOrder: id } });
          case 'awaitingRescheduling':
            return send(StartSchedulingActivityDocument, { input: { workOrder: id, force: true } });
        }
      },
      {
        refetch: [
          Facility_DailyMenuScreen_GetPastDueVisitWorkOrdersDocument,
          Facility_DailyMenuScreen_GetPastDueVisitCountDocument,
        ],
        success: Titles.successfulToast,
      },
    );
    if (isUpdated) onDismiss();
  };

  return (
    <>
      <ScrollView style={{ flex: 1 }}>
        {outcomes.map((outcome) => (
          <Fragment key={outcome}>
            <DrawerListItem
              noIcon
              label={Titles[outcome]}
              description={
                <Typography role="label-small" color="subdued">
                  {Subtitles[outcome]}
                </Typography>
              }
              isSelected={outcome === chosen}
              onPress={() => setChosen(outcome === chosen ? undefined : outcome)}
            />
            <Divider />
          </Fragment>
        ))}
      </ScrollView>
      <AnchoredFrame filled={false}>
        <Button disabled={!chosen} loading={isBusy} showLoadingSpinner onPress={submit}>
          {Titles.updateStatusButtonLabel}
        </Button>
      </AnchoredFrame>
    </>
  );
}
