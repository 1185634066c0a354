import { useNavigation } from '@react-navigation/native';

/**
 * Leaves the inner stack that the screen belongs to, however deep in it the screen lies, after handing over a
 * result where there is one. Does nothing once the user has left the screen.
 */
export function useCloseStack() {
  const navigation = useNavigation();
  return (deliver?: () => void): void => {
    const host = navigation.getParent();
    if (!host || !navigation.isFocused()) return;
    deliver?.();
    if (host.isFocused()) host.goBack();
  };
}
