import { createContext, type RefObject, useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, type View } from 'react-native';

const eventNames =
  Platform.OS === 'ios'
    ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How far the on-screen keyboard has lifted what surrounds a component: screens stay where they are. */
export const KeyboardLift = createContext(0);

/** How much of a view the on-screen keyboard covers: the padding that keeps its content in sight. */
export function useKeyboardOverlap(viewRef: RefObject<View | null>): number {
  const [overlap, setOverlap] = useState(0);

  useEffect(() => {
    const follow = (event: KeyboardEvent) => {
      // A keyboard that fades out instead of sliding says that it is at the top.
      const keyboardTop = event.endCoordinates.screenY || Number.POSITIVE_INFINITY;
      // Not in the window: on Android that begins below the status bar, and the keyboard counts from above it.
      viewRef.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
        Keyboard.scheduleLayoutAnimation(event);
        setOverlap(Math.max(0, pageY + height - keyboardTop));
      });
    };
    const [moved, hidden] = eventNames;
    const subscriptions = [
      Keyboard.addListener(moved, follow),
      Keyboard.addListener(hidden, () => setOverlap(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return overlap;
}
