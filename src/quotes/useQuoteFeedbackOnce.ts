import { getNodesFromConnection } from '#/graphql/connections';
import type { SubmitQuoteFeedbackArguments } from '#/graphql/schema.generated';
import { Facility_ActivityFeedScreen_GetActivityFeedEntriesDocument as GetEntries } from '#/records/feed/ActivityFeedScreen.generated';
import { readParameters } from '#/records/feed/entryKinds';
import { useOwnEntries } from '#/records/feed/useOwnEntries';
import type { Once } from '#/screen/useChange';
import { useFormBeginning } from '#/screen/useFormBeginning';

/**
 * For feedback on one of a work order's quotes. The feed doesn't say on which: what it held when the form opened is
 * the same question to another vendor.
 */
export function useQuoteFeedbackOnce(workOrderId: string) {
  const getOwnEntries = useOwnEntries();
  const { beginning } = useFormBeginning(GetEntries, { workOrderId, first: 50 }, (data) => data.activityFeed);
  const formerIds = getNodesFromConnection(beginning)?.map(({ id }) => id) ?? [];

  return ({ feedbackType, comment }: SubmitQuoteFeedbackArguments): Once => ({
    async isThere(ask, since) {
      const entries = await getOwnEntries(ask, workOrderId, 'QUOTE_FEEDBACK_SUBMITTED', since);
      return entries.some(({ id, parameters }) => {
        const sent = readParameters(parameters)?.quote_feedback;
        return (
          !formerIds.includes(id) &&
          sent?.feedback_type === feedbackType.toLowerCase() &&
          sent.comment === comment
        );
      });
    },
  });
}
