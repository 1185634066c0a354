import { EmptyState } from '#/components/feedback/EmptyState';
import { MissingPart } from '#/components/feedback/MissingPart';
import { ContentPaperEdit } from '#/components/icons/ContentPaperEdit';
import { isConfirmed } from '#/graphql/failedFields';
import { WorkOrderNotesScreenStrings } from '#/strings/WorkOrderNotesScreenStrings';

type Props = {
  result: {
    data?: { workOrderNotes: unknown };
    error?: unknown;
    loading: boolean;
    refetch(): Promise<unknown>;
  };
};

/** Shown instead of notes if there are none, or if they haven't loaded. */
export function NoNotes({ result }: Props) {
  if (!result.data?.workOrderNotes || !isConfirmed(result, 'workOrderNotes')) {
    return <MissingPart result={result} />;
  }
  return (
    <EmptyState
      icon={ContentPaperEdit}
      title={WorkOrderNotesScreenStrings.emptyStateTitle}
      description={WorkOrderNotesScreenStrings.emptyStateDescription}
    />
  );
}
