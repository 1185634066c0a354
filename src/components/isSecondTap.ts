import type { GestureResponderEvent } from 'react-native';

const longestDoubleTap = 350;

/**
 * Whether the second tap of two has hit a button that the first one brought under the finger: nobody has read it
 * yet.
 */
export function isSecondTap(event: GestureResponderEvent | undefined, shownAt: number): boolean {
  const age = Date.now() - shownAt;
  // A clock that was set back since makes it negative.
  if (!event || age < 0 || age > longestDoubleTap) return false;
  // A browser counts the taps. Without a place it was no finger, but a screen reader.
  const { detail, pageY } = event.nativeEvent as { detail?: number; pageY?: number };
  return detail === undefined ? Boolean(pageY) : detail > 1;
}
