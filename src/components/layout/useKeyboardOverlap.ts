import { createContext, type RefObject, useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardEvent,
  type KeyboardMetrics,
  Platform,
  useWindowDimensions,
  type ViewInstance,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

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
  const { height: windowHeight } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [overlap, setOverlap] = useState(0);
  /** The last report about the keyboard. Null while it is closed. */
  const eventRef = useRef<KeyboardEvent | null>(null);

  useEffect(() => {
    const getKeyboardTop = ({ screenY, height }: KeyboardMetrics) => {
      // On Android, `screenY` is the distance from the top of the screen, but a window in a split screen can begin further
      // down. `height` doesn't include the system bar below the keyboard.
      if (Platform.OS === 'android') return windowHeight - bottom - height;
      // A keyboard that fades out instead of sliding down reports 0 as its top.
      return screenY || Number.POSITIVE_INFINITY;
    };
    const follow = (event: KeyboardEvent) => {
      eventRef.current = event;
      viewRef.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
        Keyboard.scheduleLayoutAnimation(event);
        setOverlap(Math.max(0, (isAtTop ? 0 : pageY) + height - getKeyboardTop(event.endCoordinates)));
      });
    };
    // If the user resizes the window while the keyboard is open, phones report the keyboard before the window. iPads
    // update `Keyboard.metrics()` even later.
    if (eventRef.current) follow({ ...eventRef.current, duration: 0 });

    const [moved, hidden] =
      Platform.OS === 'ios'
        ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
        : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const subscriptions = [
      Keyboard.addListener(moved, follow),
      Keyboard.addListener(hidden, () => {
        eventRef.current = null;
        setOverlap(0);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [windowHeight, bottom]);

  return overlap;
}
