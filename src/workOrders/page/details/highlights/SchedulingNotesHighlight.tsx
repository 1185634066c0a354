import { CalendarEdit1 } from '#/components/icons/CalendarEdit1';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { Highlight } from './Highlight';

/** Shows what the vendor or the staff should know before choosing a time. */
export function SchedulingNotesHighlight({ workOrder }: { workOrder: WorkOrderOnPage }) {
  const { firstVisitSchedulingNotes } = workOrder;
  if (!firstVisitSchedulingNotes) return null;
  return (
    <Highlight
      icon={CalendarEdit1}
      title={WorkOrderScreenStrings.highlightSchedulingNotes}
      subtitle={firstVisitSchedulingNotes}
    />
  );
}
