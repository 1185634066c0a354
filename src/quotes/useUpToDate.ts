import { useEffect, useRef, useState } from 'react';
import { wasRead } from '#/graphql/failedFields';
import { type RefetchableQuery, refetchWithNewRequest } from '#/graphql/refetchActive';
import { isRefusedRequest, retryTogether } from '#/graphql/unanswered';
import { useAppReturn } from '#/hooks/useAppReturn';
import { useIsInSight } from '#/hooks/useIsInSight';
import { useNewest } from '#/hooks/useNewest';

/** The result of a generated `use…Query` hook. */
type Result = { observable: RefetchableQuery<{ data?: unknown; error?: unknown }> };

/** The state of a decision that the user has sent. Pass a new object for each new state, because the hook compares them. */
export type SentDecision = {
  /** The app is waiting for the response, so there is nothing to refetch yet. */
  isSending: boolean;
  /** Whether the service has finished processing the decision. */
  isOver(): boolean;
};

/**
 * Makes sure that the user decides about money only with the latest data. If the response to a decision gets lost, the
 * service may have saved the decision, so the screen must not offer it again. While the screen is visible, the hook
 * refetches the queries until the service responds or refuses.
 *
 * - `isUpToDate`: the service has responded since the screen opened, since the user returned to the app, and since the
 *   last call of `readAgain`.
 * - `isKnown`: the service has also responded to a request that was sent after it had finished `lastDecision`. Responses
 *   to earlier requests may not include this decision.
 * - `failure`: the last request has failed. The screen shows it as a `LoadFailure` in place of the decision. Only
 *   errors in `fields` count, because the decision depends on these.
 */
export function useUpToDate(
  results: readonly Result[],
  fields: readonly string[],
  lastDecision?: SentDecision,
) {
  // The last successful response, and the decision that it certainly includes.
  const [lastRead, setLastRead] = useState<{ included?: SentDecision }>();
  const [isFailing, setFailing] = useState(false);
  // `readAgain` changes this number, so that a new request is sent at once, even if another one is running.
  const [restartCount, setRestartCount] = useState(0);
  const isUpToDate = lastRead !== undefined;
  const isKnown = isUpToDate && (!lastDecision || lastRead.included === lastDecision);
  const isInSight = useIsInSight();
  const needsRefetch = isInSight && (!isUpToDate || (!isKnown && !lastDecision?.isSending));
  // Responses to requests from before `readAgain` are ignored, because they may not include the decision.
  const startRead = useNewest();
  // False while a request is running, and after a refusal.
  const mayRetry = useRef(false);

  const read = async () => {
    const isNewest = startRead();
    mayRetry.current = false;
    const wasOver = lastDecision?.isOver();
    const answers = await Promise.all(
      results.map(({ observable }) => refetchWithNewRequest(observable)),
    ).catch(() => undefined);
    if (!isNewest()) return;
    const isRead = answers?.every((answer) => wasRead(answer, fields)) ?? false;
    const isRefused = answers?.some(({ error }) => isRefusedRequest(error)) ?? false;
    mayRetry.current = !isRefused;
    // Asks `isOver` a second time, because the response may have corrected the service's time.
    const included = wasOver && lastDecision?.isOver() ? lastDecision : undefined;
    // After a refusal, the hook doesn't retry by itself. The user sees the failure and can try again.
    if (isRead || isRefused) setLastRead(isRead ? { included } : undefined);
    setFailing(!isRead);
  };

  useEffect(() => {
    if (needsRefetch) void read();
  }, [needsRefetch, lastDecision, restartCount]);

  useEffect(() => {
    if (!needsRefetch) return;
    const queries = results.map(({ observable }) => observable);
    return retryTogether(queries, { isNeeded: () => mayRetry.current, send: read });
    // Each response restarts the retries. If the decision wasn't over yet, the next request follows soon.
  }, [needsRefetch, lastDecision, lastRead]);

  const readAgain = () => {
    startRead();
    setLastRead(undefined);
    setFailing(false);
    setRestartCount((current) => current + 1);
  };
  useAppReturn(readAgain);
  const failure = isFailing && !isUpToDate ? { refetch: read } : undefined;
  return { isUpToDate, isKnown, readAgain, failure };
}
