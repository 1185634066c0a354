import { useRef } from 'react';
import { isRefusal } from '#/screen/useChange';

type Step = {
  send(): Promise<unknown>;
  /** Asks the service whether the step was made: it may have come through without an answer, and refuse a second one. */
  wasMade(): Promise<boolean>;
};

/**
 * For a change of several steps, of which a later one may fail. Tried again, the step is left out once the
 * service has accepted it, unless its answers are others now.
 */
export function useStepOnce() {
  const accepted = useRef<string>(undefined);
  return async (answers: unknown, { send, wasMade }: Step): Promise<void> => {
    const wanted = JSON.stringify(answers);
    if (accepted.current === wanted) return;
    try {
      await send();
    } catch (error) {
      if (!isRefusal(error) || !(await wasMade())) throw error;
    }
    accepted.current = wanted;
  };
}
