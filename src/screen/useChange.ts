import type { DocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useRef, useState } from 'react';
import { waitAtMost } from '#/api/timeLimits';
import { useToast } from '#/components/feedback/ToastProvider';
import { refetchActive } from '#/graphql/refetchActive';
import { useMe } from '#/session/MeProvider';
import { useSession } from '#/session/SessionProvider';
import { ChangeStrings } from '#/strings/ChangeStrings';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import {
  type Ask,
  ChangeRefused,
  createRequests,
  isRefusal,
  NoLongerPossible,
  ReadFailed,
  type Send,
} from './changeRequests';
import {
  createDuplicateGuard,
  type DuplicateGuard,
  EarlierAttemptSaved,
  getSessionMemory,
} from './duplicateGuard';
import { getScreenInFront } from './screenInFront';

export type ChangeOptions = {
  /** What is changed, where a screen can change several things at once. */
  subject?: string;
  /**
   * Read anew after the change, beside what the screen in front shows: what lies behind a form. A failure of
   * these is none of the change.
   */
  refetch?: readonly DocumentNode[];
  /** The only queries that tell of a small change: they are read anew in place of all that the screen in front shows. */
  shownBy?: readonly DocumentNode[];
  /** The screens show the change already, so nobody waits for them to be read. */
  isShownAlready?: boolean;
  /** Asked after a refusal. If it isn't any more, a colleague was faster, and that is what the user reads. */
  isPossible?(ask: Ask): Promise<boolean>;
  /** Toasts. Without a text for it, a failure shows the service's own or the general one. */
  success?: string;
  failure?: string | ((error: unknown) => string | undefined);
  /** The user doesn't read of a failure. */
  hidesFailure?: boolean;
  /** Is told of a failure. Without a text for it, this also takes the place of the toast. */
  onFailure?(error: unknown): void;
};

/** How long the news of a change waits for what is read after it. */
const refetchLimit = 3000;

/**
 * One way to change something: `run` does what belongs together (an upload, a check, mutations through `send`)
 * as one change, tells the user how it went, and returns whether it succeeded. From the press to the answer it
 * is busy, and a second press does nothing.
 */
export function useChange() {
  const client = useApolloClient();
  const { showToast, dismissToast, showApolloError } = useToast();
  const { session, getSession } = useSession();
  const { me } = useMe();
  const [busySubjects, setBusySubjects] = useState<readonly string[]>([]);
  // A second press may come before the button is rendered anew.
  const running = useRef(new Set<string>());
  const failureToasts = useRef(new Map<string, readonly string[]>());
  const guards = useRef(new Map<string, DuplicateGuard>());
  const { ask, createSend } = createRequests(client, me?.id);

  const explain = async (error: unknown, isPossible: ChangeOptions['isPossible']) => {
    const isExplained = error instanceof ChangeRefused && error.message !== '';
    if (!isPossible || !isRefusal(error) || isExplained) return error;
    // As long as that can't be read, the refusal is all that one knows.
    const isStillPossible = await waitAtMost(
      refetchLimit,
      isPossible(ask).catch(() => true),
    );
    return isStillPossible === false ? new NoLongerPossible() : error;
  };

  const showFailure = (error: unknown, { subject = '', failure, onFailure }: ChangeOptions) => {
    const ownText = error instanceof ChangeRefused ? error.message : '';
    const text = ownText || (typeof failure === 'function' ? failure(error) : failure);
    // What a screen does about it, such as an alert, is not for who comes after its user. Toasts know whom they are for.
    const hasSignedOut = getSession()?.token !== session?.token;
    if (text || !onFailure || hasSignedOut) {
      const answer = error instanceof ReadFailed ? error.cause : error;
      const general = isRefusal(error) ? ChangeStrings.refused : ExceptionStrings.genericActionError;
      const toasts = text ? [] : showApolloError(answer);
      if (toasts.length === 0) toasts.push(showToast(text || general, { variant: 'critical' }));
      failureToasts.current.set(subject, toasts);
    }
    if (!hasSignedOut) onFailure?.(error);
  };

  const run = async (
    change: (send: Send, ask: Ask) => Promise<unknown>,
    options: ChangeOptions = {},
  ): Promise<boolean> => {
    const { subject = '', refetch = [], shownBy, isShownAlready = false, success } = options;
    if (running.current.has(subject)) return false;
    running.current.add(subject);
    // What is said of the last attempt no longer holds.
    failureToasts.current.get(subject)?.forEach(dismissToast);
    setBusySubjects([...running.current]);
    const end = () => {
      running.current.delete(subject);
      setBusySubjects([...running.current]);
    };
    // Whether the screens may show what no longer holds. They don't where nothing was sent from here: the change has
    // only asked the service, or has called another `run`, which has them read by itself.
    let isOutdated = false;
    const refetchScreens = async (hasSucceeded: boolean) => {
      if (!isOutdated) return;
      if (shownBy) return refetchActive(client, shownBy);
      const screen = getScreenInFront();
      // A form that has done its work is about to be left.
      const shown = hasSucceeded && screen?.isSending() ? [] : screen?.getQueries();
      await refetchActive(client, refetch, shown);
    };

    const guard = guards.current.get(subject) ?? createDuplicateGuard(getSessionMemory(client));
    guards.current.set(subject, guard);

    let isEarlierAttemptSaved = false;
    try {
      const send = createSend(guard, () => {
        isOutdated = true;
      });
      await change(send, ask);
    } catch (error) {
      isEarlierAttemptSaved = error instanceof EarlierAttemptSaved;
      if (!isEarlierAttemptSaved) {
        console.debug('A change failed:', error);
        isOutdated ||= error instanceof NoLongerPossible;
        // It may be there all the same, or a colleague was faster. Nobody has to wait until that is known.
        void refetchScreens(false);
        if (!options.hidesFailure) showFailure(await explain(error, options.isPossible), options);
        end();
        return false;
      }
    }
    guard.finish();
    const reading = refetchScreens(true);
    if (isShownAlready) {
      end();
    } else {
      // What was pressed shows its old state, and stays busy, until it is read.
      await waitAtMost(refetchLimit, reading.finally(end));
    }
    if (isEarlierAttemptSaved) showToast(ChangeStrings.earlierAttemptMade, { variant: 'warning' });
    else if (success) showToast(success, { variant: 'success' });
    return true;
  };

  return {
    run,
    isBusy: busySubjects.length > 0,
    /** Where several things can be changed at once. */
    isBusyWith: (subject: string) => busySubjects.includes(subject),
  };
}
