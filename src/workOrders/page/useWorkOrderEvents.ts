import { useEffect } from 'react';
import { useLegacyClickReport } from '#/analytics/useClickReport';
import { useTrackScreen } from '#/analytics/useTrackScreen';
import { getFirstRequest } from '../vendorRequests';
import type { WorkOrderOnPage } from './workOrderPage';

const describe = (workOrder: WorkOrderOnPage) => ({
  facility_id: workOrder.facility.id,
  status: workOrder.status,
  request_status: getFirstRequest(workOrder)?.status,
  service_category: workOrder.serviceCategory,
  work_order_id: workOrder.id,
  correlation_id: workOrder.correlationId,
});

/** Reports the page to analytics whenever its work order has changed, and returns a function to report "Cancel". */
export function useWorkOrderEvents(workOrder: WorkOrderOnPage, isReviewAvailable: boolean) {
  const reportLegacyClick = useLegacyClickReport();
  const trackScreen = useTrackScreen();

  useEffect(() => {
    trackScreen('WorkOrderScreen', { ...describe(workOrder), review_available: isReviewAvailable });
  }, [workOrder, isReviewAvailable]);

  const reportCancel = () =>
    reportLegacyClick({ trackingId: 'work_order_cancelled', ...describe(workOrder) });
  return { reportCancel };
}
