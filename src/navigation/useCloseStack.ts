import { useNavigation } from '@react-navigation/native';
import { whenScreenInFront } from './whenScreenInFront';

/**
 * Returns a function that closes the whole inner stack to which the screen belongs. Before that, it calls
 * `deliver`, for example to hand over a result.
 * - If another screen covers the stack, both happen when the screen is focused again.
 * - If the user has already left the screen, nothing happens.
 */
export function useCloseStack() {
  const navigation = useNavigation();
  return (deliver?: () => void): void =>
    whenScreenInFront(navigation, () => {
      const host = navigation.getParent();
      deliver?.();
      if (host?.isFocused() && host.canGoBack()) host.goBack();
    });
}
