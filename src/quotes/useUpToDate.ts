import { useEffect, useState } from 'react';
import { wasRead } from '#/graphql/failedFields';
import { type Asked, readAnew } from '#/graphql/refetchActive';
import { useAppReturn } from '#/hooks/useAppReturn';
import { useIsInSight } from '#/hooks/useIsInSight';
import { useNewest } from '#/hooks/useNewest';

/** What the accessor of a query returns. */
type Result = { observable: Asked<{ data?: unknown; error?: unknown }> };

const retryAfter = 3000;

/**
 * For decisions about money: nothing is up to date until the service has answered since the screen opened, since the
 * user came back to the app, or since `readAgain`. After a lost answer the decision may have been taken, and must not be
 * offered once more. Asks until there is an answer, as long as the screen is in front. `failure` is there while none
 * comes, for a `LoadFailure` in place of the decision. Only a failure of `fields`, which the decision is made by, counts
 * as one.
 *
 * The service may still be working on a decision that was taken. `isKnown` then waits for an answer that was asked for
 * from `knownFrom` on; Infinity means that it is still being sent, and that there is nothing to ask yet.
 */
export function useUpToDate(results: readonly Result[], fields: readonly string[], knownFrom = 0) {
  const [askedAt, setAskedAt] = useState<number>();
  const [isFailing, setFailing] = useState(false);
  // Each `readAgain` asks at once, also where something was being asked already.
  const [round, setRound] = useState(0);
  const isUpToDate = askedAt !== undefined;
  const isKnown = isUpToDate && askedAt >= knownFrom;
  const isAwaited = !isUpToDate || (!isKnown && Number.isFinite(knownFrom));
  const isInSight = useIsInSight();
  // What was asked before `readAgain` may answer after it, and knows nothing of the decision.
  const begin = useNewest();

  const read = async () => {
    const isNewest = begin();
    const now = Date.now();
    const answers = await Promise.all(results.map(({ observable }) => readAnew(observable))).catch(
      () => undefined,
    );
    if (!isNewest()) return;
    const isRead = answers?.every((answer) => wasRead(answer, fields)) ?? false;
    if (isRead) setAskedAt(now);
    setFailing(!isRead);
  };

  useEffect(() => {
    if (!isAwaited || !isInSight) return;
    let timer: ReturnType<typeof setTimeout>;
    let isCurrent = true;
    const ask = async () => {
      await read();
      if (isCurrent) timer = setTimeout(ask, retryAfter);
    };
    void ask();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [isAwaited, isInSight, knownFrom, round]);

  const readAgain = () => {
    begin();
    setAskedAt(undefined);
    setFailing(false);
    setRound((current) => current + 1);
  };
  useAppReturn(readAgain);
  const failure = isFailing && !isUpToDate ? { refetch: read } : undefined;
  return { isUpToDate, isKnown, readAgain, failure };
}
