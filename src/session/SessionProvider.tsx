import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useSessionId } from '#/analytics/AnalyticsProvider';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { loadSession, type Session, storeSession } from './storedSession';

type Value = {
  loadingFromStorage: boolean;
  /** True from the end of the first read on, whatever it found. */
  loadedFromStorage: boolean;
  session: Session | null;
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

  const setSession = (next: Session | null) =>
    setState((state) => ({ ...state, session: next, hasEnded: false }));

  return (
    <Provider
      value={{
        loadingFromStorage: !loaded,
        loadedFromStorage: loaded,
        session,
        analyticsSessionId,
        setSession,
        clear: () => setSession(null),
        end: () => setState((state) => ({ ...state, session: null, hasEnded: true })),
        hasEnded,
      }}
    >
      {children}
    </Provider>
  );
}
