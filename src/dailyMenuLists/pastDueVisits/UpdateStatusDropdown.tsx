import { Fragment, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { Button } from '#/components/Button';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { FieldLock } from '#/components/fields/FieldLock';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import { ActivityType, EscalationChannel, WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { useValueRef } from '#/hooks/useValueRef';
import { supportRequestOnce } from '#/records/support/supportRequestOnce';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { ChangeRefused, EmptyAnswer, isRefusal, NoLongerPossible } from '#/screen/changeRequests';
import { useChange } from '#/screen/useChange';
import { UpdateWorkOrderStatusSubtitle as Subtitles } from '#/strings/UpdateWorkOrderStatusSubtitle';
import { UpdateWorkOrderStatusTitle as Titles } from '#/strings/UpdateWorkOrderStatusTitle';
import type { Facility_DailyMenuScreen_PastDueVisitWorkOrderFragment } from './PastDueVisitsScreen.generated';
import {
  Facility_DailyMenuScreen_CreateWorkOrderEscalationDocument as CreateEscalation,
  StartFindingQuoteActivityDocument,
  StartSchedulingActivityDocument,
  StartSiteVisitActivityDocument,
  StartSourcingPartsActivityDocument,
} from './UpdateStatusDropdown.generated';
import { activityOnce, isAwaited, isNoShowReported, visitOnce } from './visitOnce';

export type PastDueWorkOrder = Facility_DailyMenuScreen_PastDueVisitWorkOrderFragment;

type Outcome = keyof typeof Subtitles;

const outcomes = Object.keys(Subtitles) as Outcome[];

type Props = {
  visible: boolean;
  onDismiss(): void;
  workOrder: PastDueWorkOrder | undefined;
  isWorkOrderUpdated(updated: boolean): void;
};

/** Asks what came of a visit that nobody reported on. */
export function UpdateStatusDropdown({ visible, onDismiss, workOrder, isWorkOrderUpdated }: Props) {
  const { clientId, onShowCompleteWorkOrder } = useDailyMenuContext();
  // Outlasts the form: a report that is on its way isn't sent again from a drawer that was closed and opened.
  const { run, isBusyWith } = useChange();
  const latest = useValueRef(workOrder);
  // If the visit to one of these is no longer awaited, that may come of the report that was sent from here.
  const reportedWorkOrders = useRef(new Set<string>());
  if (!workOrder) return null;

  const { id, upcomingAppointment, canBeForceCompleted } = workOrder;
  const submit = async (outcome: Outcome) => {
    if (outcome === 'workOrderCompleted') {
      onDismiss();
      return onShowCompleteWorkOrder({ workOrderId: id });
    }
    const isUpdated = await run(
      async (send, ask) => {
        const isFirstReport = !reportedWorkOrders.current.has(id);
        if (isFirstReport && !(await isAwaited(id, upcomingAppointment?.id)(ask)))
          throw new NoLongerPossible();
        // Asked first: once the visit has left the list, nobody would learn that support wasn’t asked for.
        const isSupportRequested = outcome === 'escalateToTavo' && (await isNoShowReported(id, ask));
        reportedWorkOrders.current.add(id);
        if (upcomingAppointment) {
          const visit = { appointment: upcomingAppointment.id, images: [], facilityManagerName: '' };
          await send(
            StartSiteVisitActivityDocument,
            { input: { workOrder: id, ...visit } },
            visitOnce(id, visit.appointment),
          );
          isWorkOrderUpdated(true);
        }
        switch (outcome) {
          case 'escalateToTavo': {
            if (isSupportRequested) return;
            const reason = WorkOrderEscalationReason.VendorNoShow;
            const input = { workOrder: id, reason, sourceOrg: clientId, channel: EscalationChannel.App };
            return send(CreateEscalation, { input }, supportRequestOnce(input)).catch(async (error) => {
              // A colleague may have asked for it since.
              if (!isRefusal(error) || !(await isNoShowReported(id, ask))) throw error;
            });
          }
          case 'awaitingQuote':
            return send(
              StartFindingQuoteActivityDocument,
              { input: { workOrder: id } },
              activityOnce(id, ActivityType.FindingQuote, ActivityType.TavoReview),
            ).catch((error) => {
              // Before a vendor has sent a quote there is no set of them to answer with.
              if (!(error instanceof ChangeRefused) || error instanceof EmptyAnswer) throw error;
            });
          case 'awaitingParts':
            return send(
              StartSourcingPartsActivityDocument,
              { input: { workOrder: id } },
              activityOnce(id, ActivityType.SourcingParts),
            );
          case 'awaitingRescheduling':
            return send(
              StartSchedulingActivityDocument,
              { input: { workOrder: id, force: true } },
              activityOnce(id, ActivityType.Scheduling),
            );
        }
      },
      { subject: id, success: Titles.successfulToast, isPossible: isAwaited(id) },
    );
    // By now the drawer may be open for another one.
    if (isUpdated && latest.current?.id === id) onDismiss();
  };

  return (
    <BottomDrawer visible={visible} title={Titles.title} onDismiss={onDismiss} disableBottomSafeAreaInset>
      <OutcomeForm
        outcomes={outcomes.filter((outcome) => outcome !== 'workOrderCompleted' || canBeForceCompleted)}
        isBusy={isBusyWith(id)}
        onSubmit={submit}
      />
    </BottomDrawer>
  );
}

type FormProps = { outcomes: readonly Outcome[]; isBusy: boolean; onSubmit(outcome: Outcome): void };

/** Lives only while the drawer is open, and the choice with it. */
function OutcomeForm({ outcomes, isBusy, onSubmit }: FormProps) {
  const [chosen, setChosen] = useState<Outcome>();
  return (
    <>
      <ScrollView style={{ flex: 1 }}>
        <FieldLock isLocked={isBusy}>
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
        </FieldLock>
      </ScrollView>
      <AnchoredFrame filled={false}>
        <Button
          disabled={!chosen}
          loading={isBusy}
          showLoadingSpinner
          onPress={() => chosen && onSubmit(chosen)}
        >
          {Titles.updateStatusButtonLabel}
        </Button>
      </AnchoredFrame>
    </>
  );
}
