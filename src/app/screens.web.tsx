import { type ComponentType, useEffect, useState } from 'react';
import { LoadingView } from '#/components/feedback/LoadingView';

type Screens = Record<string, ComponentType<object>>;

let fetched: Screens | undefined;

/** In the browser they come in a file of their own, which a signed-in start doesn't wait for. */
export async function fetchScreens(): Promise<Screens> {
  fetched ??= (await import('./allScreens')) as unknown as Screens;
  return fetched;
}

/** Once the first screen stands the others follow: they open without a connection, too. */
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

    // What stands around every screen offers another try, which begins here anew.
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
