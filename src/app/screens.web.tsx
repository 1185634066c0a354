import { type ComponentType, useEffect, useState } from 'react';
import { LoadingView } from '#/components/feedback/LoadingView';

type Screens = Record<string, ComponentType<object>>;

let fetched: Screens | undefined;

/** In a browser, these screens are in a separate file, so that the home screen doesn't wait for them. */
export async function fetchScreens(): Promise<Screens> {
  fetched ??= (await import('./allScreens')) as unknown as Screens;
  return fetched;
}

/** Loads the other screens soon after the first one, so that they also open without a connection. */
export function usePrefetchedScreens(): void {
  useEffect(() => {
    const timer = setTimeout(() => fetchScreens().catch(() => {}), 1000);
    return () => clearTimeout(timer);
  }, []);
}

const createScreen = (name: string) =>
  function FetchedScreen(props: object) {
    const [screens, setScreens] = useState(fetched);
    const [failure, setFailure] = useState<{ error: unknown }>();

    useEffect(() => {
      if (!screens) fetchScreens().then(setScreens, (error) => setFailure({ error }));
    }, []);

    // The error boundary around each screen shows "Try again", which mounts this component again.
    if (failure) throw failure.error;
    const Screen = screens?.[name];
    return Screen ? <Screen {...props} /> : <LoadingView />;
  };

export const screens = new Proxy<Screens>(
  {},
  {
    get(screens, name: string) {
      screens[name] ??= createScreen(name);
      return screens[name];
    },
  },
);
