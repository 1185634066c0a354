import { EmptyState } from '#/components/feedback/EmptyState';
import { MissingPart } from '#/components/feedback/MissingPart';
import { ContentPaperEdit } from '#/components/icons/ContentPaperEdit';
import { WorkOrderNotesScreenStrings } from '#/strings/WorkOrderNotesScreenStrings';

type Props = {
  /** Whether the app knows that there are no notes. */
  isKnown: boolean;
  result: { loading: boolean; refetch(): Promise<unknown> };
};

/** Shown instead of notes if there are none, or if they haven't loaded. */
export function NoNotes({ isKnown, result }: Props) {
  if (!isKnown) return <MissingPart result={result} />;
  return (
    <EmptyState
      icon={ContentPaperEdit}
      title={WorkOrderNotesScreenStrings.emptyStateTitle}
      description={WorkOrderNotesScreenStrings.emptyStateDescription}
    />
  );
}
