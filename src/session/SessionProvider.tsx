import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useSessionId } from '#/analytics/AnalyticsProvider';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { loadSession, type Session, storeSession } from './storedSession';

type Value = {
  loadingFromStorage: boolean;
  /** True after the first read of the storage, whether or not it found a session. */
  loadedFromStorage: boolean;
  session: Session | null;
  analyticsSessionId: number | null;
  setSession(session: Session | null): void;
  /** Signs out. */
  clear(): void;
  /** Signs out because the service refuses the token. */
  end(): void;
  /** Whether `end` closed the last session, and nobody has signed in since. */
  hasEnded: boolean;
};

const [Provider, useSession] = createRequiredContext<Value>('SessionProvider is not detected.');

export { useSession };

/** Keeps the user signed in across launches. */
export function SessionProvider({ children }: { children: ReactNode }) {
  const [{ session, loaded, hasEnded }, setState] = useState({
    session: null as Session | null,
    loaded: false,
    hasEnded: false,
  });
  const analyticsSessionId = useSessionId();
  // Changes are stored one after the other, so that the latest session is stored last.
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

  const change = (next: Session | null, hasEnded: boolean) =>
    setState((state) => ({ ...state, session: next, hasEnded }));
  const setSession = (next: Session | null) => change(next, false);

  return (
    <Provider
      value={{
        loadingFromStorage: !loaded,
        loadedFromStorage: loaded,
        session,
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
