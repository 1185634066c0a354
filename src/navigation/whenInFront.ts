import type { NavigationProp, ParamListBase } from '@react-navigation/native';

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'addListener'>;

/**
 * Does something once the screen is in front: at once, or when what was opened above it is gone. Never, if the
 * user has left the screen.
 */
export function whenInFront(navigation: Navigation, act: () => void): void {
  if (navigation.isFocused()) {
    act();
    return;
  }
  const stopWaiting = navigation.addListener('focus', () => {
    stopWaiting();
    act();
  });
}
