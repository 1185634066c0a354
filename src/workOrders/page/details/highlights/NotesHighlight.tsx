import { NotesEdit } from '#/components/icons/NotesEdit';
import { format, pluralAboveOne } from '#/strings/StringTable';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import { Highlight } from './Highlight';

type Props = { workOrder: { noteCount: number }; onPress(): void };

export function NotesHighlight({ workOrder: { noteCount }, onPress }: Props) {
  if (noteCount === 0) return null;
  const { highlightNote, highlightNote_plural } = WorkOrderScreenStrings;
  return (
    <Highlight
      icon={NotesEdit}
      title={format(pluralAboveOne(noteCount, highlightNote, highlightNote_plural), noteCount)}
      trackingId="view_notes_list"
      onPress={onPress}
    />
  );
}
