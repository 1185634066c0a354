import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardLift } from './useKeyboardOverlap';

/**
 * Returns the padding for content at the bottom of the window, so that the phone's own controls don't cover it. In a
 * drawer that the keyboard has pushed up, the controls lie below the drawer and need no space.
 */
export function useBottomPadding(keyboardLift?: number): number {
  const { bottom } = useSafeAreaInsets();
  const surroundingLift = useContext(KeyboardLift);
  const isAboveKeyboard = (keyboardLift ?? surroundingLift) > 0;
  return (!isAboveKeyboard && bottom) || 24;
}
