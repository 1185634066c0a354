import { useRef } from 'react';
import type { SubmitQuoteFeedbackArguments } from '#/graphql/schema.generated';
import { readParameters } from '#/records/feed/entryKinds';
import { useOwnEntries } from '#/records/feed/useOwnEntries';
import { type Ask, NotRead, type Once } from '#/screen/changeRequests';

/** Where the feed can't be read, the time of the first attempt alone tells what was there before. */
function standIn(error: unknown): never[] {
  if (error instanceof NotRead && error.isAnswered) return [];
  throw error;
}

/**
 * For feedback on one of a work order's quotes. The feed doesn't say on which: what it held before the first attempt
 * is the same question to another vendor.
 */
export function useQuoteFeedbackOnce(workOrderId: string) {
  const getOwnEntries = useOwnEntries();
  const formerIds = useRef(new Map<string, string[]>());

  const askForFeedback = (ask: Ask, since: Date) =>
    getOwnEntries(ask, workOrderId, 'QUOTE_FEEDBACK_SUBMITTED', since);

  return async (
    ask: Ask,
    { quoteId, feedbackType, comment }: SubmitQuoteFeedbackArguments,
  ): Promise<Once> => {
    const former =
      formerIds.current.get(quoteId) ??
      (await askForFeedback(ask, new Date(0)).catch(standIn)).map(({ id }) => id);
    formerIds.current.set(quoteId, former);
    return {
      async isThere(ask, since) {
        const entries = await askForFeedback(ask, since);
        return entries.some(({ id, parameters }) => {
          const sent = readParameters(parameters)?.quote_feedback;
          return (
            !former.includes(id) &&
            sent?.feedback_type === feedbackType.toLowerCase() &&
            sent.comment === comment
          );
        });
      },
    };
  };
}
