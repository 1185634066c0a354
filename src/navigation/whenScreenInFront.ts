import type { NavigationProp, ParamListBase } from '@react-navigation/native';

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'addListener'>;

/**
 * Runs a function when the screen is focused: now, or after the screens above it have closed. If the user
 * leaves the screen before that, the function never runs.
 */
export function whenScreenInFront(navigation: Navigation, act: () => void): void {
  if (navigation.isFocused()) {
    act();
    return;
  }
  const stopWaiting = navigation.addListener('focus', () => {
    stopWaiting();
    act();
  });
}
