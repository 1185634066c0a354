import {
  type InitialState,
  type NavigationContainerRefWithCurrent,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AnalyticsEventName } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { openingLink } from '#/platform/openingLink';
import { refreshScreenInFront } from '#/screen/screenInFront';
import { getLinkedPath, getLinkedRoute, getPathFromUrl, isShownBy } from './deepLinks';

type Options = {
  navigation: NavigationContainerRefWithCurrent<ParamListBase>;
};

/** Opens the screens of links, and of notifications that the user taps while the app is running. */
export function useAppLinks({ navigation }: Options) {
  const track = useTrack();
  const [opening, setOpening] = useState<{ ready: boolean; initialState?: InitialState }>({ ready: false });

  const report = (path: string) =>
    track(AnalyticsEventName.DEEP_LINK_OPENED, { url: path, provider: 'tavo' });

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

  /** Opens the screen of a link or notification above all others, so that an open form stays open. */
  const openPath = (path: string) => {
    report(path);
    console.debug('Received path', path);
    const route = getLinkedRoute(getPathFromUrl(path));
    const root = navigation.getRootState();
    // While nobody is signed in, this screen doesn't exist.
    if (!route || !root?.routeNames?.includes(route.name)) return;
    if (isShownBy(root.routes[root.index]!, route)) {
      // A notification means that this screen has new data.
      refreshScreenInFront();
      return;
    }
    // The target is needed because inner stacks have routes with the same names.
    navigation.dispatch({ ...StackActions.push(route.name, route.params), target: root.key });
  };

  useEffect(() => {
    readOpeningLink().then(
      (initialState) => setOpening({ ready: true, initialState }),
      () => setOpening({ ready: true }),
    );
    return openingLink.subscribe((url) => {
      const path = getLinkedPath(url);
      if (path) openPath(path);
    });
  }, []);

  return { ...opening, openPath };
}
