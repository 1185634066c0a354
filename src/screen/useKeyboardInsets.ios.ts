import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useIsAppCovered } from '#/components/layout/AppLayer';
import { useIsInSight } from '#/hooks/useIsInSight';

/** Changes as soon as the keyboard begins to move. `Keyboard.isVisible()` changes only at the end. */
let isKeyboardOpen = false;
Keyboard.addListener('keyboardWillShow', () => {
  isKeyboardOpen = true;
});
Keyboard.addListener('keyboardWillHide', () => {
  isKeyboardOpen = false;
});

/**
 * Returns whether an iPhone should make room for the keyboard in a screen's scroll view. If another screen or a drawer
 * covers the screen, the keyboard belongs to a field there, and the iPhone would only scroll the page away.
 */
export function useKeyboardInsets(): boolean {
  const isAppCovered = useIsAppCovered();
  const isInFront = useIsInSight() && !isAppCovered;
  const [hasInsets, setHasInsets] = useState(true);

  // A normal effect would come too late for a field with `autoFocus`.
  useLayoutEffect(() => {
    if (!isKeyboardOpen) {
      setHasInsets(isInFront);
      return;
    }
    // The iPhone removes the room when the keyboard closes, but only if this is still on.
    const subscription = Keyboard.addListener('keyboardWillHide', () => setHasInsets(isInFront));
    return () => subscription.remove();
  }, [isInFront]);

  return hasInsets;
}
