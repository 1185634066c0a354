import type {
  NavigationContainerRefWithCurrent,
  NavigationState,
  ParamListBase,
  PartialState,
} from '@react-navigation/native';
import { useEffect } from 'react';
import { addEntries, followSteps } from '#/platform/browserHistory.web';

type State = NavigationState | PartialState<NavigationState>;

/** Returns how many times the user can go back. Tabs have a history. In stacks, each route is one step. */
const countSteps = (state: State | undefined): number =>
  state
    ? state.routes.reduce(
        (sum, route) => sum + countSteps(route.state),
        (state.history ?? state.routes).length - 1,
      )
    : 0;

/** Makes the browser's Back button work like the back button of a phone. */
export function useBrowserBack(navigation: NavigationContainerRefWithCurrent<ParamListBase>): void {
  useEffect(() => {
    const stopFollowing = followSteps({
      count: () => (navigation.isReady() ? countSteps(navigation.getRootState()) : 0),
      goBack: () => navigation.goBack(),
    });
    const stopListening = navigation.addListener('state', addEntries);
    return () => {
      stopListening();
      stopFollowing();
    };
  }, []);
}
