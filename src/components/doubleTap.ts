import { useId } from 'react';

type Tap = {
  pageX: number;
  pageY: number;
  /** The time in milliseconds, on phones. */
  timestamp?: number;
  /** The time in milliseconds, in browsers. */
  timeStamp?: number;
  /** Browsers count the clicks of a double click here. For a key, this is 0. */
  detail?: number;
};

type PressEvent = { nativeEvent: unknown };

/** In milliseconds. */
const longestPause = 350;
/** In milliseconds. Users choose the speed of a double click in their system's settings. This is the slowest. */
const longestPauseOfClicks = 1000;
/** In points. Taps on two neighbouring controls are further apart. */
const longestDistance = 30;

let lastTap: Tap | undefined;
/** The control that the first tap of the latest double tap has pressed. */
let firstControl: string | undefined;

const getTime = ({ timestamp, timeStamp }: Tap): number => timestamp ?? timeStamp ?? 0;

/**
 * Whether this is the second or a later tap of a double tap. For this, a browser's count isn't enough, because it
 * includes clicks that pressed nothing. For example, a user may click until a row has loaded.
 */
function isLaterTap(tap: Tap): boolean {
  if (!lastTap || tap.detail === 1) return false;
  const pause = getTime(tap) - getTime(lastTap);
  const distance = Math.hypot(tap.pageX - lastTap.pageX, tap.pageY - lastTap.pageY);
  return pause <= (tap.detail ? longestPauseOfClicks : longestPause) && distance < longestDistance;
}

/**
 * Whether the user wanted to press this control. If the first tap of a double tap has moved or replaced what lay under
 * the finger, the later taps hit a control that the user hasn't seen yet.
 */
export function isIntended(event: PressEvent | undefined, control: string): boolean {
  const tap = event?.nativeEvent as Tap | undefined;
  // Keys and screen readers press exactly the control that the user has chosen. Their presses have no position.
  if (!(tap?.detail ?? tap?.pageY)) return true;

  if (!isLaterTap(tap)) firstControl = control;
  lastTap = tap;
  return firstControl === control;
}

/**
 * Returns a handler that ignores the later taps of a double tap that began on another control. `Touchable` uses it, so
 * only controls without a `Touchable` need it.
 *
 * With `getText`, a control whose text changes counts as another one, such as "Check In" that becomes "Check Out".
 */
export function useIntendedPress<Event extends PressEvent>(
  onPress?: (event: Event) => void,
  getText = () => '',
) {
  const id = useId();
  return (event: Event) => {
    if (isIntended(event, `${id} ${getText()}`)) onPress?.(event);
  };
}
