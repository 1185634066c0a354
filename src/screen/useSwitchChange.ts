import { useRef } from 'react';
import type { Send } from './changeRequests';
import { type ChangeOptions, useChange } from './useChange';

/** A toast asks the user to try again for five seconds. Some users press a little later. */
const repetitionLimit = 7000;

/**
 * Sends the changes of switches. If a change gets no response, the switch may show its new state while a toast still asks
 * the user to try again. Then the next press sends the same value again. Otherwise, it would undo the change.
 */
export function useSwitchChange() {
  const { run, isBusyWith } = useChange();
  const failures = useRef(new Map<string, { value: boolean; failedAt: number }>());

  /** `subject` names the switch. `change` gets the value to send. */
  const turn = async (
    subject: string,
    pressed: boolean,
    change: (send: Send, value: boolean) => Promise<unknown>,
    options?: Pick<ChangeOptions, 'isPossible'>,
  ) => {
    const failure = failures.current.get(subject);
    const isRepetition = failure && Date.now() - failure.failedAt < repetitionLimit;
    const value = isRepetition ? failure.value : pressed;
    const isDone = await run((send) => change(send, value), { ...options, subject, isRepeatable: true });
    if (isDone) failures.current.delete(subject);
    else failures.current.set(subject, { value, failedAt: Date.now() });
  };

  return { turn, isBusyWith };
}
