import { useEffect, useRef, useState } from 'react';
import { wasRead } from '#/graphql/failedFields';
import { type Asked, readAnew } from '#/graphql/refetchActive';
import { askByOwnRule, isRefusedRequest } from '#/graphql/unanswered';
import { useAppReturn } from '#/hooks/useAppReturn';
import { useIsInSight } from '#/hooks/useIsInSight';
import { useNewest } from '#/hooks/useNewest';

/** What the accessor of a query returns. */
type Result = { observable: Asked<{ data?: unknown; error?: unknown }> };

/**
 * For decisions about money: nothing is up to date until the service has answered since the screen opened, since the
 * user came back to the app, or since `readAgain`. After a lost answer the decision may have been taken, and must not be
 * offered once more. Asks until there is an answer or a refusal, as long as the screen is in front. `failure` is there
 * while the last attempt has failed, for a `LoadFailure` in place of the decision. Only a failure of `fields`, which the
 * decision is made by, counts as one.
 *
 * The service may still be working on a decision that was taken. `isKnown` then waits for an answer that was asked for
 * from `knownFrom` on; Infinity means that it is still being sent, and that there is nothing to ask yet.
 */
export function useUpToDate(results: readonly Result[], fields: readonly string[], knownFrom = 0) {
  const [askedAt, setAskedAt] = useState<number>();
  const [isFailing, setFailing] = useState(false);
  // Each `readAgain` asks at once, also where something was being asked already.
  const [beginning, setBeginning] = useState(0);
  const isUpToDate = askedAt !== undefined;
  const isKnown = isUpToDate && askedAt >= knownFrom;
  const isInSight = useIsInSight();
  const isAwaited = isInSight && (!isUpToDate || (!isKnown && Number.isFinite(knownFrom)));
  // What was asked before `readAgain` may answer after it, and knows nothing of the decision.
  const begin = useNewest();
  // Not while it is being asked, nor after a refusal.
  const mayAskAgain = useRef(false);

  const read = async () => {
    const isNewest = begin();
    mayAskAgain.current = false;
    const now = Date.now();
    const answers = await Promise.all(results.map(({ observable }) => readAnew(observable))).catch(
      () => undefined,
    );
    if (!isNewest()) return;
    const isRead = answers?.every((answer) => wasRead(answer, fields)) ?? false;
    const isRefused = answers?.some(({ error }) => isRefusedRequest(error)) ?? false;
    mayAskAgain.current = !isRefused;
    // After a refusal only the user goes on, who has to see it.
    if (isRead || isRefused) setAskedAt(isRead ? now : undefined);
    setFailing(!isRead);
  };

  useEffect(() => {
    if (isAwaited) void read();
  }, [isAwaited, knownFrom, beginning]);

  useEffect(() => {
    if (!isAwaited) return;
    const queries = results.map(({ observable }) => observable);
    return askByOwnRule(queries, () => (mayAskAgain.current ? [read] : []));
    // Where the service answers, but not yet with what is awaited, it is soon asked again.
  }, [isAwaited, askedAt]);

  const readAgain = () => {
    begin();
    setAskedAt(undefined);
    setFailing(false);
    setBeginning((current) => current + 1);
  };
  useAppReturn(readAgain);
  const failure = isFailing && !isUpToDate ? { refetch: read } : undefined;
  return { isUpToDate, isKnown, readAgain, failure };
}
