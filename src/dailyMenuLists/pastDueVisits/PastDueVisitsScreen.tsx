import { useState } from 'react';
import { Button } from '#/components/Button';
import { CalendarClock } from '#/components/icons/CalendarClock';
import { CalendarWarning } from '#/components/icons/CalendarWarning';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { Typography } from '#/components/Typography';
import { AdditionalDetails } from '#/dailyMenu/cards/AdditionalDetails';
import { CriticalDetails } from '#/dailyMenu/cards/CriticalDetails';
import { DailyMenuCard } from '#/dailyMenu/cards/DailyMenuCard';
import { getWorkOrderDetails } from '#/dailyMenu/cards/getWorkOrderDetails';
import { PrimaryDetails } from '#/dailyMenu/cards/PrimaryDetails';
import { WorkOrderCode } from '#/dailyMenu/cards/WorkOrderCode';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import { DailyMenuItemScreen } from '#/dailyMenu/DailyMenuItemScreen';
import { getWorkOrderFilters } from '#/dailyMenu/filters/filterVariables';
import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { PastDueVisitWorkOrdersString as Strings } from '#/strings/PastDueVisitWorkOrdersString';
import { SnoozeButtonStrings } from '#/strings/SnoozeButtonStrings';
import { formatVisitHours } from '../shared/formatVisitHours';
import { SnoozeDrawer } from '../shared/SnoozeDrawer';
import { useSnooze } from '../shared/useSnooze';
import { VendorContact } from '../shared/VendorContact';
import { Facility_DailyMenuScreen_GetPastDueVisitWorkOrdersDocument } from './PastDueVisitsScreen.generated';
import { type PastDueWorkOrder, UpdateStatusDropdown } from './UpdateStatusDropdown';

type Props = { onShowWorkOrder(workOrder: { workOrderId: string }): void };

/** Lists the visits whose time has passed, but whose result nobody has reported yet. */
export function PastDueVisitsScreen({ onShowWorkOrder }: Props) {
  const context = useDailyMenuContext();
  const { isSnoozing, wasAsked, choosePeriodFor, drawer } = useSnooze();
  const [updated, setUpdated] = useState<PastDueWorkOrder>();
  const [isUpdating, setUpdating] = useState(false);
  const [wasUpdated, setWasUpdated] = useState(false);

  return (
    <DailyMenuItemScreen
      title={Strings.title}
      query={Facility_DailyMenuScreen_GetPastDueVisitWorkOrdersDocument}
      variables={getWorkOrderFilters(context)}
      orderBy={context.orderBy}
      resultKey="workOrders"
      emptyStateIcon={CalendarWarning}
      emptyStateText={Strings.emptyPlaceHolder}
      showSuccessEmptyStateIcon={wasAsked || wasUpdated}
      renderItem={(workOrder) => (
        <DailyMenuCard
          actionComponent={
            <ButtonGroup>
              <Button
                kind="outlined"
                loading={isSnoozing(workOrder.id)}
                showLoadingSpinner
                onPress={() => choosePeriodFor(workOrder.id)}
              >
                {SnoozeButtonStrings.label}
              </Button>
              <Button
                onPress={() => {
                  setUpdated(workOrder);
                  setUpdating(true);
                }}
              >
                {Strings.updateStatus}
              </Button>
            </ButtonGroup>
          }
        >
          <PrimaryDetails
            Icon={CalendarClock}
            linkComponent={<WorkOrderCode workOrder={workOrder} onShowWorkOrder={onShowWorkOrder} />}
          >
            <VisitTime visit={workOrder.upcomingAppointment} />
            <Typography role="body-small">{Strings.visitOutcome}</Typography>
          </PrimaryDetails>
          <CriticalDetails
            serviceCategory={workOrder.serviceCategory}
            isUrgent={workOrder.overtimeApprovedBy !== null}
          />
          <AdditionalDetails detailList={getWorkOrderDetails(workOrder)}>
            <VendorContact title={Strings.contactVendor} vendor={workOrder.vendor} />
          </AdditionalDetails>
        </DailyMenuCard>
      )}
    >
      <SnoozeDrawer {...drawer} />
      <UpdateStatusDropdown
        visible={isUpdating}
        workOrder={updated}
        onDismiss={() => setUpdating(false)}
        isWorkOrderUpdated={setWasUpdated}
      />
    </DailyMenuItemScreen>
  );
}

function VisitTime({ visit }: { visit: PastDueWorkOrder['upcomingAppointment'] }) {
  if (!visit) return null;
  return (
    <>
      <Typography role="body-bold">
        {DateHelper.formatTimestamp(visit.startsAt, TimestampFormat.DATE)}
      </Typography>
      <Typography role="body-bold">{formatVisitHours(visit)}</Typography>
    </>
  );
}
