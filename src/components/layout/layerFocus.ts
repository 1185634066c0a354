import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** Moves the screen reader to what has opened: by itself it stays on what that covers. */
export function moveReaderInto(dialog: View | null): void {
  // It is where somebody types already.
  if (!dialog || TextInput.State.currentlyFocusedInput()) return;
  AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus');
}

/** A phone has no keyboard whose focus would have to follow. */
export const moveFocusInto = (_layer: View | null): void => {};

export const useReturningFocus = (_isCovered: boolean): object => ({});
