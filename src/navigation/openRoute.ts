import { CommonActions, type NavigationAction, type PrivateValueStore } from '@react-navigation/native';

/** An object that can navigate: a screen's own `navigation`, or the container's. */
type Navigation<Routes extends object> = PrivateValueStore<[Routes, unknown, unknown]> & {
  dispatch(action: NavigationAction): void;
};

type Params<Route> = undefined extends Route ? [params?: Route] : [params: Route];

/**
 * Opens a route by its name. If it is already open, the stack returns to it with the new params and closes
 * the screens above it. To open a second copy, use `push`.
 * The params can name a `screen` of an inner stack. The same rules apply to it.
 */
export function openRoute<Routes extends object, Name extends keyof Routes & string>(
  navigation: Navigation<Routes>,
  name: Name,
  ...[params]: Params<Routes[Name]>
): void {
  const returning =
    params && typeof params === 'object' && 'screen' in params ? { ...params, pop: true } : params;
  navigation.dispatch(CommonActions.navigate(name, returning as object | undefined, { pop: true }));
}
