import { Calendar } from '#/components/icons/Calendar';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { Highlight } from './Highlight';
import { getSchedulingHighlight } from './highlightRules';

type Props = { workOrder: WorkOrderOnPage; onPress(): void };

export function SchedulingHighlight({ workOrder, onPress }: Props) {
  const highlight = getSchedulingHighlight(workOrder);
  const { internalRequest } = workOrder;
  const mayReschedule = internalRequest?.permissions.complete || internalRequest?.permissions.reassign;
  return (
    highlight && (
      <Highlight
        icon={Calendar}
        {...highlight}
        trackingId="schedule_internal_work_order"
        onPress={internalRequest && !mayReschedule ? undefined : onPress}
        // Users can't move the visit of a vendor.
        isLink={mayReschedule ?? false}
      />
    )
  );
}
