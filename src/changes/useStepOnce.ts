import { useRef } from 'react';
import { isRefusal } from '#/screen/useChange';

type Step = {
  send(): Promise<unknown>;
  /** Asks the service, which refuses a step that it was sent before: that may have come through without an answer. */
  wasMade(): Promise<boolean>;
};

/**
 * For a change of several steps, of which a later one may fail. Tried again, the step is left out once the
 * service has accepted it, unless its answers are others now.
 */
export function useStepOnce() {
  const accepted = useRef<string>(undefined);
  const unanswered = useRef<string>(undefined);
  return async (answers: unknown, { send, wasMade }: Step): Promise<void> => {
    const wanted = JSON.stringify(answers);
    if (accepted.current === wanted) return;
    try {
      await send();
    } catch (error) {
      const isRepeated = unanswered.current === wanted;
      if (!isRefusal(error)) unanswered.current = wanted;
      if (!isRefusal(error) || !isRepeated || !(await wasMade())) throw error;
    }
    accepted.current = wanted;
  };
}
