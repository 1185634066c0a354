import { useEffect, useState } from 'react';

/** What the accessor of a query returns. */
type Result = { refetch(): Promise<{ data?: unknown; error?: unknown }> };

const retryAfter = 3000;

/**
 * For decisions about money: nothing is up to date until the service has answered since the screen opened, or
 * since `readAgain`. After a lost answer the decision may have been taken, and must not be offered once more.
 * Asks until there is an answer.
 */
export function useUpToDate(results: readonly Result[]) {
  const [reading, setReading] = useState({ isDone: false });

  useEffect(() => {
    if (reading.isDone) return;
    let timer: ReturnType<typeof setTimeout>;
    let isCurrent = true;
    const read = async () => {
      const answers = await Promise.all(results.map((result) => result.refetch())).catch(() => undefined);
      if (!isCurrent) return;
      if (answers?.every(({ data, error }) => data && !error)) setReading({ isDone: true });
      else timer = setTimeout(read, retryAfter);
    };
    read();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [reading]);

  return { isUpToDate: reading.isDone, readAgain: () => setReading({ isDone: false }) };
}
