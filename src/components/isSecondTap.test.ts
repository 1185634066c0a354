import type { GestureResponderEvent } from 'react-native';
import { isSecondTap } from './isSecondTap';

test.each([
  ['a finger on a phone, at once', { pageY: 700 }, 0, true],
  ['a finger on a phone, later', { pageY: 700 }, 1000, false],
  ['a finger on a phone whose clock was set back', { pageY: 700 }, -3_600_000, false],
  ['a screen reader', {}, 0, false],
  ['the second click of two', { pageY: 700, detail: 2 }, 0, true],
  ['a single click', { pageY: 700, detail: 1 }, 0, false],
])('%s (%j, %s ms after the button appeared) is a second tap: %s', (_, nativeEvent, age, isSecond) => {
  expect(isSecondTap({ nativeEvent } as GestureResponderEvent, Date.now() - age)).toBe(isSecond);
});
