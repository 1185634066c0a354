import { useNavigation } from '@react-navigation/native';
import { whenScreenInFront } from './whenScreenInFront';

/**
 * Returns a function that closes the screen. Before that, it calls `deliver`, for example to hand over a
 * result.
 * - If another screen covers this one, both happen when this one is focused again.
 * - If the user has already left the screen, nothing happens. So a second tap neither delivers twice nor
 * closes the screen below.
 */
export function useCloseScreen() {
  const navigation = useNavigation();
  return (deliver?: () => void): void =>
    whenScreenInFront(navigation, () => {
      deliver?.();
      if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    });
}
