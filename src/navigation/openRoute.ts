import { CommonActions, type NavigationAction, type PrivateValueStore } from '@react-navigation/native';

/** Whatever knows the routes of its navigator: a screen's own `navigation`, or the container's. */
type Navigation<Routes extends object> = PrivateValueStore<[Routes, unknown, unknown]> & {
  dispatch(action: NavigationAction): void;
};

type Params<Route> = undefined extends Route ? [params?: Route] : [params: Route];

/**
 * Opens a route by its name. Where it is open already, the stack returns to it with the new params and
 * drops what lies above; to get a second copy, push. The same holds for the `screen` of an inner stack that
 * the params may name.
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
