import { useEffect, useState } from 'react';
import { wasRead } from '#/graphql/failedFields';
import { type Asked, readAnew } from '#/graphql/refetchActive';
import { useIsInSight } from '#/hooks/useIsInSight';
import { useNewest } from '#/hooks/useNewest';

/** What the accessor of a query returns. */
type Result = { observable: Asked<{ data?: unknown; error?: unknown }> };

const retryAfter = 3000;

/**
 * For decisions about money: nothing is up to date until the service has answered since the screen opened, or
 * since `readAgain`. After a lost answer the decision may have been taken, and must not be offered once more.
 * Asks until there is an answer, as long as the screen is in front. `failure` is there while none comes, for a
 * `LoadFailure` in place of the decision. Only a failure of `fields`, which the decision is made by, counts as one.
 */
export function useUpToDate(results: readonly Result[], fields: readonly string[]) {
  const [state, setState] = useState<'reading' | 'failing' | 'upToDate'>('reading');
  const isUpToDate = state === 'upToDate';
  const isInSight = useIsInSight();
  // What was asked before `readAgain` may answer after it, and knows nothing of the decision.
  const begin = useNewest();

  const read = async () => {
    const isNewest = begin();
    const answers = await Promise.all(results.map(({ observable }) => readAnew(observable))).catch(
      () => undefined,
    );
    const isRead = answers?.every((answer) => wasRead(answer, fields));
    if (isNewest()) setState(isRead ? 'upToDate' : 'failing');
  };

  useEffect(() => {
    if (isUpToDate || !isInSight) return;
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
  }, [isUpToDate, isInSight]);

  const readAgain = () => {
    begin();
    setState('reading');
  };
  return { isUpToDate, readAgain, failure: state === 'failing' ? { refetch: read } : undefined };
}
