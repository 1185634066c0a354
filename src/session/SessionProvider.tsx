import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useSessionId } from '#/analytics/AnalyticsProvider';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { useValueRef } from '#/hooks/useValueRef';
import { loadSession, type Session, storeSession } from './storedSession';

type Value = {
  loadingFromStorage: boolean;
  /** True from the end of the first read on, whatever it found. */
  loadedFromStorage: boolean;
  session: Session | null;
  /** The latest one, for what outlives a sign-out. It changes at once, before anything is rendered. */
  getSession(): Session | null;
  analyticsSessionId: number | null;
  setSession(session: Session | null): void;
  /** Signs out. */
  clear(): void;
  /** Signs out because the service no longer takes the token. */
  end(): void;
  /** That is how the last session ended, and nobody has signed in since. */
  hasEnded: boolean;
};

const [Provider, useSession] = createRequiredContext<Value>('SessionProvider is not detected.');

export { useSession };

/** Keeps the sign-in of the phone's user across launches. */
export function SessionProvider({ children }: { children: ReactNode }) {
  const [{ session, loaded, hasEnded }, setState] = useState({
    session: null as Session | null,
    loaded: false,
    hasEnded: false,
  });
  const sessionRef = useValueRef(session);
  const analyticsSessionId = useSessionId();
  // Storage works one change after the other, so that it ends at the latest.
  const stored = useRef<{ session: Session | null; done: Promise<void> }>({
    session: null,
    done: Promise.resolve(),
  });

  useEffect(() => {
    loadSession().then(({ session, settled }) => {
      stored.current = { session, done: settled };
      setState({ session, loaded: true, hasEnded: false });
    });
  }, []);

  useEffect(() => {
    if (!loaded || session === stored.current.session) return;
    const done = stored.current.done.then(() => storeSession(session));
    stored.current = { session, done };
  }, [session, loaded]);

  const change = (next: Session | null, hasEnded: boolean) => {
    sessionRef.current = next;
    setState((state) => ({ ...state, session: next, hasEnded }));
  };
  const setSession = (next: Session | null) => change(next, false);

  return (
    <Provider
      value={{
        loadingFromStorage: !loaded,
        loadedFromStorage: loaded,
        session,
        getSession: () => sessionRef.current,
        analyticsSessionId,
        setSession,
        clear: () => setSession(null),
        end: () => change(null, true),
        hasEnded,
      }}
    >
      {children}
    </Provider>
  );
}
