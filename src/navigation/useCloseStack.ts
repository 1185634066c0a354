import { useNavigation } from '@react-navigation/native';
import { whenInFront } from './whenInFront';

/**
 * Leaves the inner stack that the screen belongs to, however deep in it the screen lies, after handing over a
 * result where there is one; a covered one is left when it comes to the front again. Does nothing once the user
 * has left the screen.
 */
export function useCloseStack() {
  const navigation = useNavigation();
  return (deliver?: () => void): void =>
    whenInFront(navigation, () => {
      const host = navigation.getParent();
      deliver?.();
      if (host?.isFocused() && host.canGoBack()) host.goBack();
    });
}
