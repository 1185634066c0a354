import { useRef } from 'react';

/**
 * For a change of several steps, of which a later one may fail. Tried again, the step is left out once the
 * service has accepted it, unless its answers are others now.
 */
export function useStepOnce() {
  const accepted = useRef<string | undefined>(undefined);
  return async (answers: unknown, send: () => Promise<unknown>): Promise<void> => {
    const wanted = JSON.stringify(answers);
    if (accepted.current === wanted) return;
    await send();
    accepted.current = wanted;
  };
}
