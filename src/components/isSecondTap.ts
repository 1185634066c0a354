import type { GestureResponderEvent } from 'react-native';

const longestDoubleTap = 350;

/**
 * Whether this is the second tap of a double tap, and the first one brought the button under the finger. The user can't
 * have read the button yet.
 */
export function isSecondTap(event: GestureResponderEvent | undefined, shownAt: number): boolean {
  const age = Date.now() - shownAt;
  // The age is negative if the clock was set back in the meantime.
  if (!event || age < 0 || age > longestDoubleTap) return false;
  // Browsers count the taps in `detail`. On phones, a press without a position comes from a screen reader.
  const { detail, pageY } = event.nativeEvent as { detail?: number; pageY?: number };
  return detail === undefined ? Boolean(pageY) : detail > 1;
}
