import { createContext, type RefObject, useEffect, useState } from 'react';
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
  /**
   * Null while the keyboard is closed. Also null in a drawer that opens while the user is typing, because the drawer closes
   * the keyboard.
   */
  const [overlap, setOverlap] = useState<number | null>(null);

  useEffect(() => {
    const getKeyboardTop = ({ screenY, height }: KeyboardMetrics) => {
      // On Android, `screenY` is the distance from the top of the screen, but a window in a split screen can begin further
      // down. `height` doesn't include the system bar below the keyboard.
      if (Platform.OS === 'android') return windowHeight - bottom - height;
      // A keyboard that fades out instead of sliding down reports 0 as its top.
      return screenY || Number.POSITIVE_INFINITY;
    };
    const follow = (event: KeyboardEvent) => {
      viewRef.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
        Keyboard.scheduleLayoutAnimation(event);
        setOverlap(Math.max(0, (isAtTop ? 0 : pageY) + height - getKeyboardTop(event.endCoordinates)));
      });
    };
    // If the user resizes the window while the keyboard is open, Android reports the keyboard before the window.
    const endCoordinates = overlap !== null && Keyboard.metrics();
    if (endCoordinates) follow({ endCoordinates, duration: 0, easing: 'keyboard' });

    const [moved, hidden] =
      Platform.OS === 'ios'
        ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
        : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const subscriptions = [
      Keyboard.addListener(moved, follow),
      Keyboard.addListener(hidden, () => setOverlap(null)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [windowHeight, bottom]);

  return overlap ?? 0;
}
