import { useState } from 'react';
import { useLegacyClickReport } from '#/analytics/useClickReport';
import { TaskListMultiple } from '#/components/icons/TaskListMultiple';
import { PromoCard } from '#/components/PromoCard';
import { getNodesFromConnection } from '#/graphql/connections';
import { ClientWorkOrderStatus, type ServiceCategory } from '#/graphql/schema.generated';
import { DuplicateWorkOrderStrings as Strings } from '#/strings/DuplicateWorkOrderStrings';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';
import {
  type Facility_DuplicateWorkOrderScreen_WorkOrderFragment,
  useFacility_DuplicateWorkOrderScreen_GetDuplicateWorkOrdersQuery,
} from './IssueScreen.generated';

export type DuplicateParams = {
  workOrders: readonly Facility_DuplicateWorkOrderScreen_WorkOrderFragment[];
  serviceCategory: ServiceCategory | null;
  /** This id and the next two are empty texts if they are unknown. */
  facilityId: string;
  equipmentId: string;
  correlationId: string;
};

const openStatuses = [
  ClientWorkOrderStatus.AssignedToTeamMember,
  ClientWorkOrderStatus.Created,
  ClientWorkOrderStatus.Scheduled,
  ClientWorkOrderStatus.Scheduling,
  ClientWorkOrderStatus.Triage,
];

/** Returns the properties of the request for the legacy analytics events about duplicates. */
export const getDuplicateReport = (request: Omit<DuplicateParams, 'workOrders'>) => ({
  facility_id: request.facilityId,
  equipment_id: request.equipmentId,
  service_category: request.serviceCategory,
  correlation_id: request.correlationId,
});

type Props = { onShowDuplicateWorkOrder(params: DuplicateParams): void };

/** Warns the user if somebody may have reported the same problem already. */
export function DuplicateCard({ onShowDuplicateWorkOrder }: Props) {
  const { facility, serviceCategory, equipment, correlationId } = useWorkOrderFormContext().dispatchContext;
  const reportLegacyClick = useLegacyClickReport();
  const [isClosed, setClosed] = useState(false);
  const { data } = useFacility_DuplicateWorkOrderScreen_GetDuplicateWorkOrdersQuery({
    variables: {
      first: 2,
      status: openStatuses,
      facility,
      serviceCategory: serviceCategory ? [serviceCategory] : null,
      equipment: equipment ?? undefined,
    },
    fetchPolicy: 'no-cache',
  });
  const workOrders = getNodesFromConnection(data?.workOrders);
  if (isClosed || !workOrders?.length) return null;

  const request = {
    serviceCategory: serviceCategory ?? null,
    facilityId: facility ?? '',
    equipmentId: equipment ?? '',
    correlationId: correlationId ?? '',
  };
  const show = () => {
    reportLegacyClick({
      trackingId: 'duplicate_work_order_details_opened',
      ...getDuplicateReport(request),
    });
    onShowDuplicateWorkOrder({ workOrders, ...request });
  };

  return (
    <PromoCard
      variant="warning"
      title={Strings.cardTitle}
      content={Strings.cardDescription}
      icon={TaskListMultiple}
      buttonLabel={Strings.cardButtonLabel}
      onClick={show}
      onClose={() => setClosed(true)}
    />
  );
}
