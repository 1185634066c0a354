import { useRef } from 'react';
import { isRefusal } from '#/screen/useChange';

/**
 * For a change of several steps, of which a later one may fail. Tried again, the step is left out once the
 * service has accepted it, unless its answers are others now.
 */
export function useStepOnce() {
  const accepted = useRef<string>(undefined);
  const unanswered = useRef<string>(undefined);
  return async (answers: unknown, send: () => Promise<unknown>): Promise<void> => {
    const wanted = JSON.stringify(answers);
    if (accepted.current === wanted) return;
    try {
      await send();
    } catch (error) {
      // Refused after an attempt without an answer: that one had come through.
      const isAccepted = unanswered.current === wanted && isRefusal(error);
      unanswered.current = isRefusal(error) ? undefined : wanted;
      if (!isAccepted) throw error;
    }
    accepted.current = wanted;
  };
}
