import { Calendar } from '#/components/icons/Calendar';
import { getStaffRequest } from '../../../getStaffRequest';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { Highlight } from './Highlight';
import { getSchedulingHighlight } from './highlightRules';

type Props = { workOrder: WorkOrderOnPage; onPress(): void };

export function SchedulingHighlight({ workOrder, onPress }: Props) {
  const highlight = getSchedulingHighlight(workOrder);
  const staffRequest = getStaffRequest(workOrder);
  const mayReschedule = staffRequest?.permissions.complete || staffRequest?.permissions.reassign;
  return (
    highlight && (
      <Highlight
        icon={Calendar}
        {...highlight}
        trackingId="schedule_internal_work_order"
        onPress={staffRequest && !mayReschedule ? undefined : onPress}
        // Users can't move the visit of a vendor.
        isLink={mayReschedule ?? false}
      />
    )
  );
}
