import type {
  InitialState,
  NavigationAction,
  NavigationContainerRefWithCurrent,
  ParamListBase,
  PartialRoute,
  Route,
} from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AnalyticsEventName } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { openRoute } from '#/navigation/openRoute';
import { openingLink } from '#/platform/openingLink';
import { getLinkedPath, getLinkedRoute, getPathFromUrl } from './deepLinks';

type Options = {
  navigation: NavigationContainerRefWithCurrent<ParamListBase>;
};

/** Turns links into screens: the one that opened the app, those that reach it while it runs, and push taps. */
export function useAppLinks({ navigation }: Options) {
  const track = useTrack();
  const [opening, setOpening] = useState<{ ready: boolean; initialState?: InitialState }>({ ready: false });

  const report = (path: string) =>
    track(AnalyticsEventName.DEEP_LINK_OPENED, { url: path, provider: 'tavo' });

  const findRoute = (path: string) => {
    report(path);
    console.debug('Received path', path);
    const route = getLinkedRoute(getPathFromUrl(path));
    // Signed out there is no screen for it.
    return route && navigation.getRootState()?.routeNames?.includes(route.name) ? route : undefined;
  };

  const readOpeningLink = async (): Promise<InitialState | undefined> => {
    const url = await openingLink.get();
    console.debug(url ? 'Received initial url' : 'No initial url', url ?? '');
    const linkedPath = url && getLinkedPath(url);
    if (!linkedPath) return undefined;
    const path = getPathFromUrl(linkedPath);
    report(path);
    const route = getLinkedRoute(path);
    return route && { routes: [{ name: 'Home' }, route] };
  };

  useEffect(() => {
    readOpeningLink().then(
      (initialState) => setOpening({ ready: true, initialState }),
      () => setOpening({ ready: true }),
    );
    return openingLink.subscribe((url) => {
      const path = getLinkedPath(url);
      const route = path && findRoute(path);
      if (!route) return;
      // The app's own routes: inner stacks have some of the same names.
      const target = navigation.getRootState()?.key;
      const root = { dispatch: (action: NavigationAction) => navigation.dispatch({ ...action, target }) };
      openRoute<ParamListBase, string>(root, route.name, route.params);
    });
  }, []);

  return {
    ...opening,
    /** Puts the screen of a tapped notification in place of everything else but the home screen. */
    showPathAlone(path: string) {
      const route = findRoute(path);
      if (!route) return;
      // Home as it is: it knows its filters, and which reviews the user was shown.
      const home = navigation.getRootState()?.routes.find(({ name }) => name === 'Home') ?? { name: 'Home' };
      navigation.reset({ index: 1, routes: [home as PartialRoute<Route<string>>, route] });
    },
  };
}
