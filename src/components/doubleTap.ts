import { useId } from 'react';
import type { NativeTouchEvent } from 'react-native';

type Tap = Pick<NativeTouchEvent, 'timestamp' | 'pageX' | 'pageY'> & {
  /** Browsers count the clicks of a double click here. For a key, this is 0. */
  detail?: number;
};

type PressEvent = { nativeEvent: unknown };

/** In milliseconds. */
const longestPause = 350;
/** In points. Two controls for fingers lie further apart. */
const longestDistance = 30;

let lastTap: Tap | undefined;
let pressedFirst: string;

const isRepeated = (tap: Tap) => {
  if (tap.detail !== undefined) return tap.detail > 1;
  return (
    lastTap !== undefined &&
    tap.timestamp - lastTap.timestamp <= longestPause &&
    Math.hypot(tap.pageX - lastTap.pageX, tap.pageY - lastTap.pageY) < longestDistance
  );
};

/**
 * Returns whether the user wanted to press this control. If the first tap of a double tap has moved or replaced what
 * lay under the finger, the next taps hit a control that the user hasn't seen yet.
 */
export function isIntended(event: PressEvent | undefined, control: string): boolean {
  const tap = event?.nativeEvent as Tap | undefined;
  // Keys and screen readers press exactly the control that the user has chosen. Their presses have no position.
  if (!(tap?.detail ?? tap?.pageY)) return true;

  if (!isRepeated(tap)) pressedFirst = control;
  lastTap = tap;
  return pressedFirst === control;
}

/**
 * Returns a handler that ignores a press if it is the later tap of a double tap on another control. If a control's
 * text changes, it counts as another one, such as "Check In" that becomes "Check Out".
 *
 * `Touchable` does this by itself.
 */
export function useIntendedPress<Event extends PressEvent>(
  getText: () => string,
  onPress?: (event: Event) => void,
) {
  const id = useId();
  return (event: Event) => {
    if (isIntended(event, `${id} ${getText()}`)) onPress?.(event);
  };
}
