import { useEffect, useRef, useState } from 'react';
import { type Asked, readAnew } from '#/graphql/refetchActive';

/** What the accessor of a query returns. */
type Result = { observable: Asked<{ data?: unknown; error?: unknown }> };

const retryAfter = 3000;

/**
 * For decisions about money: nothing is up to date until the service has answered since the screen opened, or
 * since `readAgain`. After a lost answer the decision may have been taken, and must not be offered once more.
 * Asks until there is an answer. `failure` is there while none comes, for a `LoadFailure` in place of the decision.
 */
export function useUpToDate(results: readonly Result[]) {
  const [state, setState] = useState<'reading' | 'failing' | 'upToDate'>('reading');
  const isUpToDate = state === 'upToDate';
  // What was asked before `readAgain` may answer after it, and knows nothing of the decision.
  const latest = useRef(0);

  const read = async () => {
    latest.current += 1;
    const reading = latest.current;
    const answers = await Promise.all(results.map(({ observable }) => readAnew(observable))).catch(
      () => undefined,
    );
    const isRead = answers?.every(({ data, error }) => data && !error);
    if (reading === latest.current) setState(isRead ? 'upToDate' : 'failing');
  };

  useEffect(() => {
    if (isUpToDate) return;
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
  }, [isUpToDate]);

  const readAgain = () => {
    latest.current += 1;
    setState('reading');
  };
  return { isUpToDate, readAgain, failure: state === 'failing' ? { refetch: read } : undefined };
}
