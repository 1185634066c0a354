import { CheckList } from '#/components/icons/CheckList';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { format } from '#/strings/StringTable';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import { getStaffRequest } from '../../../getStaffRequest';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { Highlight } from './Highlight';
import { hasCompletionNotes } from './highlightRules';

type Props = {
  workOrder: WorkOrderOnPage;
  onShowCompletion(params: { workOrder: WorkOrderOnPage }): void;
  onShowVisit(): void;
};

/** Opens the notes of the people who did the work. */
export function CompletionHighlight({ workOrder, onShowCompletion, onShowVisit }: Props) {
  if (!hasCompletionNotes(workOrder)) return null;
  const lastVisit = formatTimestamp(workOrder.appointment?.endsAt, TimestampFormat.DATE);
  return (
    <Highlight
      icon={CheckList}
      title={WorkOrderScreenStrings.completionNotes}
      subtitle={lastVisit && format(WorkOrderScreenStrings.completionNotesVisitLabel, lastVisit)}
      trackingId="view_completion_notes"
      onPress={() => (getStaffRequest(workOrder) ? onShowCompletion({ workOrder }) : onShowVisit())}
    />
  );
}
