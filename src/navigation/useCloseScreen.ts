import { useNavigation } from '@react-navigation/native';

/**
 * Closes the screen that it is used in, after handing over a result where there is one. Does nothing on a
 * screen that is closing already: a second tap neither delivers twice nor closes what lies beneath.
 */
export function useCloseScreen() {
  const navigation = useNavigation();
  return (deliver?: () => void): void => {
    if (!navigation.isFocused()) return;
    deliver?.();
    if (navigation.isFocused()) navigation.goBack();
  };
}
