import type { SubmitQuoteFeedbackArguments } from '#/graphql/schema.generated';
import { readParameters } from '#/records/feed/entryKinds';
import { useOwnEntries } from '#/records/feed/useOwnEntries';
import type { Ask, Once } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { useFormerIds } from '#/screen/useFormerIds';

/**
 * For feedback on one of a work order's quotes. The feed doesn't say on which: what it held before the first attempt
 * is the same question to another vendor.
 */
export function useQuoteFeedbackOnce(workOrderId: string) {
  const getOwnEntries = useOwnEntries();
  const { getFormerIds } = useFormerIds();

  const askForFeedback = (ask: Ask, since: Date) =>
    getOwnEntries(ask, workOrderId, 'QUOTE_FEEDBACK_SUBMITTED', since);

  return async (
    ask: Ask,
    { quoteId, feedbackType, comment }: SubmitQuoteFeedbackArguments,
  ): Promise<Once> => {
    const formerIds = await getFormerIds(quoteId, () => askForFeedback(ask, new Date(0)));
    return {
      async isAlreadySaved(ask, since) {
        const entries = await askForFeedback(ask, since);
        return entries.some(({ id, parameters }) => {
          const sent = readParameters(parameters)?.quote_feedback;
          return (
            !formerIds.includes(id) &&
            sent?.feedback_type === feedbackType.toLowerCase() &&
            isSameText(sent.comment, comment)
          );
        });
      },
    };
  };
}
