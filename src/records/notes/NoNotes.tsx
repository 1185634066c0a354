import { EmptyState } from '#/components/feedback/EmptyState';
import { ContentPaperEdit } from '#/components/icons/ContentPaperEdit';
import { ListSection } from '#/components/ListSection';
import { WorkOrderNotesScreenStrings } from '#/strings/WorkOrderNotesScreenStrings';

type Props = {
  result: {
    data?: { workOrderNotes: unknown };
    error?: unknown;
    refetch(): Promise<unknown>;
  };
};

/** Stands in place of notes: there are none, or they are still to come. */
export function NoNotes({ result: { data, error, refetch } }: Props) {
  // An answer without the list is as good as none.
  if (!data?.workOrderNotes) return <ListSection result={{ error: error ?? data, refetch }} />;
  return (
    <EmptyState
      icon={ContentPaperEdit}
      title={WorkOrderNotesScreenStrings.emptyStateTitle}
      description={WorkOrderNotesScreenStrings.emptyStateDescription}
    />
  );
}
