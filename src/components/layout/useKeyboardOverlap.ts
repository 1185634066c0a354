import { createContext, type RefObject, useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, type ViewInstance } from 'react-native';

const eventNames =
  Platform.OS === 'ios'
    ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Whether the on-screen keyboard has pushed up the surrounding drawer. Screens stay in place, so it is false there. */
export const IsAboveKeyboard = createContext(false);

type Options = {
  /**
   * Whether the view begins at the top of the window, as the frame of a drawer does. If the page below a drawer has
   * scrolled, phones measure a wrong position.
   */
  isAtTop?: boolean;
};

/** Returns how much of a view the on-screen keyboard covers. As padding, this keeps the content visible. */
export function useKeyboardOverlap(
  viewRef: RefObject<ViewInstance | null>,
  { isAtTop = false }: Options = {},
): number {
  const [overlap, setOverlap] = useState(0);

  useEffect(() => {
    const follow = (event: KeyboardEvent) => {
      // A keyboard that fades out instead of sliding down reports 0 as its top.
      const keyboardTop = event.endCoordinates.screenY || Number.POSITIVE_INFINITY;
      viewRef.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
        Keyboard.scheduleLayoutAnimation(event);
        setOverlap(Math.max(0, (isAtTop ? 0 : pageY) + height - keyboardTop));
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
