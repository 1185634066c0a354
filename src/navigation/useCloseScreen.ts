import { useNavigation } from '@react-navigation/native';
import { whenInFront } from './whenInFront';

/**
 * Closes the screen that it is used in, after handing over a result where there is one; a covered screen closes
 * when it comes to the front again. Does nothing on a screen that is closing already: a second tap neither
 * delivers twice nor closes what lies beneath.
 */
export function useCloseScreen() {
  const navigation = useNavigation();
  return (deliver?: () => void): void =>
    whenInFront(navigation, () => {
      deliver?.();
      if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    });
}
