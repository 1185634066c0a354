import type {
  NavigationContainerRefWithCurrent,
  NavigationState,
  ParamListBase,
  PartialState,
} from '@react-navigation/native';
import { useEffect } from 'react';
import { addEntries, followSteps } from '#/platform/browserHistory.web';

type State = NavigationState | PartialState<NavigationState>;

/** How often one can go back. Tabs keep a history, stacks one route above the other. */
const countSteps = (state: State | undefined): number =>
  state
    ? state.routes.reduce(
        (sum, route) => sum + countSteps(route.state),
        (state.history ?? state.routes).length - 1,
      )
    : 0;

/** The browser's Back does what a phone's back button does. */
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
