import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** Moves the screen reader into a dialog that has opened. Otherwise, it would stay on the content below. */
export function moveReaderInto(dialog: View | null): void {
  // While the user types into a field, the screen reader stays there. React Native also returns a field that had the
  // focus when it was removed.
  if (!dialog || TextInput.State.currentlyFocusedInput()?.isConnected) return;
  AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus');
}

/** Only browsers need this and `useReturningFocus`, because phones have no keyboard focus. */
export const moveFocusInto = (_layer: View | null): void => {};

export const useReturningFocus = (_isCovered: boolean): object => ({});
