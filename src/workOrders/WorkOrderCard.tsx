import { Chip } from '#/components/Chip';
import { ChipList } from '#/components/ChipList';
import { ContentPaperEdit } from '#/components/icons/ContentPaperEdit';
import { MultipleNeutral2 } from '#/components/icons/MultipleNeutral2';
import { TouchableOpacity } from '#/components/Touchable';
import { Typography } from '#/components/Typography';
import { HomeScreenStrings } from '#/strings/HomeScreenStrings';
import { format, pluralUnlessOne } from '#/strings/StringTable';
import { ExpectedServiceTimelineChip } from './ExpectedServiceTimelineChip';
import { StatusHelper } from './StatusHelper';
import { StatusView } from './StatusView';
import { SupportRequestedChip } from './SupportRequestedChip';
import type { Facility_WorkOrderCard_WorkOrderDetailsFragment } from './WorkOrderCard.generated';

type WorkOrder = Facility_WorkOrderCard_WorkOrderDetailsFragment;

type Props = { workOrder: WorkOrder; onSelect(workOrderId: string): void };

/** A work order in a list. */
export const WorkOrderCard = ({ workOrder, onSelect }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={() => onSelect(workOrder.id)}
    style={{ gap: 8, paddingHorizontal: 24, paddingVertical: 16 }}
  >
    <Typography role="label-small">
      {workOrder.code} - {workOrder.facility.name}
    </Typography>
    <Typography role="heading2">{workOrder.title}</Typography>
    <StatusView workOrder={workOrder} />
    <WorkOrderChips workOrder={workOrder} />
  </TouchableOpacity>
);

function WorkOrderChips({ workOrder }: { workOrder: WorkOrder }) {
  const { expectedServiceTimeline, currentEscalations, noteCount } = workOrder;
  const noteText = pluralUnlessOne(
    noteCount,
    HomeScreenStrings.noteCount,
    HomeScreenStrings.noteCount_plural,
  );
  const chips = [
    expectedServiceTimeline && (
      <ExpectedServiceTimelineChip key="timeline" expectedServiceTimeline={expectedServiceTimeline.key} />
    ),
    currentEscalations.length > 0 && <SupportRequestedChip key="support" />,
    noteCount > 0 && <Chip key="notes" icon={ContentPaperEdit} label={format(noteText, noteCount)} />,
    StatusHelper.isInternal(workOrder) && (
      <Chip key="internal" icon={MultipleNeutral2} label={HomeScreenStrings.internalWorkOrder} />
    ),
  ].filter(Boolean);

  // An empty `ChipList` would show a dash.
  return chips.length > 0 && <ChipList>{chips}</ChipList>;
}
