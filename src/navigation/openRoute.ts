import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

type Navigation = Pick<NavigationProp<ParamListBase>, 'dispatch'>;

/**
 * Opens a route by its name. Where it is open already, the stack returns to it with the new params and
 * drops what lies above; to get a second copy, push. The same holds for the `screen` of an inner stack that
 * the params may name.
 */
export function openRoute(navigation: Navigation, name: string, params?: object): void {
  const returning = params && 'screen' in params ? { ...params, pop: true } : params;
  navigation.dispatch(CommonActions.navigate(name, returning, { pop: true }));
}
