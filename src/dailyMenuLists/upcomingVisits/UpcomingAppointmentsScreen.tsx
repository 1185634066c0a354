import { useState } from 'react';
import { getCategory } from '#/categories/serviceCategories';
import { Chip } from '#/components/Chip';
import { Calendar1 } from '#/components/icons/Calendar1';
import { SafetyHelmetMine1 } from '#/components/icons/SafetyHelmetMine1';
import { Shop1 } from '#/components/icons/Shop1';
import { Spacer } from '#/components/layout/Spacer';
import { Typography } from '#/components/Typography';
import { AdditionalDetails } from '#/dailyMenu/cards/AdditionalDetails';
import { CriticalDetails } from '#/dailyMenu/cards/CriticalDetails';
import { DailyMenuCard } from '#/dailyMenu/cards/DailyMenuCard';
import { PrimaryDetails } from '#/dailyMenu/cards/PrimaryDetails';
import { WorkOrderCode } from '#/dailyMenu/cards/WorkOrderCode';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import { DailyMenuItemScreen } from '#/dailyMenu/DailyMenuItemScreen';
import { getAppointmentFilters } from '#/dailyMenu/filters/filterVariables';
import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { DailyMenuUpcomingAppointmentsStrings as Strings } from '#/strings/DailyMenuUpcomingAppointmentsStrings';
import { formatVisitHours } from '../shared/formatVisitHours';
import { Facility_DailyMenuScreen_GetUpcomingAppointmentsDocument } from './UpcomingAppointmentsScreen.generated';

type Props = { onShowWorkOrder(workOrder: { workOrderId: string }): void };

/** Lists the upcoming visits, starting with the next one. */
export function UpcomingAppointmentsScreen({ onShowWorkOrder }: Props) {
  const filters = useDailyMenuContext();
  const [openedAt] = useState(() => new Date().toISOString());
  return (
    <DailyMenuItemScreen
      title={Strings.title}
      query={Facility_DailyMenuScreen_GetUpcomingAppointmentsDocument}
      variables={{ ...getAppointmentFilters(filters), startsAtGte: openedAt, hasOutcome: false }}
      orderBy="startsAt"
      resultKey="appointments"
      emptyStateIcon={Calendar1}
      emptyStateText={Strings.emptyState}
      renderItem={({ startsAt, endsAt, workOrder }) => (
        <DailyMenuCard>
          <PrimaryDetails
            Icon={Shop1}
            linkComponent={<WorkOrderCode workOrder={workOrder} onShowWorkOrder={onShowWorkOrder} />}
            informationComponent={
              <Chip
                label={DateHelper.formatTimestamp(startsAt, TimestampFormat.MONTH_DAY)}
                color="decorative2"
              />
            }
          >
            <Typography role="body-bold">{workOrder.facility.name}</Typography>
            <Spacer size={8} />
            <Typography role="body-small">{formatVisitHours({ startsAt, endsAt })}</Typography>
          </PrimaryDetails>
          <CriticalDetails
            serviceCategory={workOrder.serviceCategory}
            isUrgent={workOrder.overtimeApprovedBy !== null}
          />
          <AdditionalDetails
            detailList={[
              ...(workOrder.vendor ? [{ Icon: SafetyHelmetMine1, text: [workOrder.vendor.name] }] : []),
              { Icon: getCategory(workOrder.serviceCategory)?.Icon, text: [workOrder.title] },
            ]}
          />
        </DailyMenuCard>
      )}
    />
  );
}
