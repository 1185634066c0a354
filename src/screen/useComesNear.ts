import { type RefObject, useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';
import { measureInContent } from './measureInContent';
import { useSurroundingScreen } from './ScreenProvider';

/**
 * Whether a view has come within a screen of what is in sight: what nobody scrolls to needn't be loaded. The view
 * takes `measure` as its `onLayout`. Where nothing scrolls, or that can't be told, it is near at once.
 */
export function useComesNear(viewRef: RefObject<View | null>) {
  const screen = useSurroundingScreen();
  const topRef = useRef(Number.POSITIVE_INFINITY);
  const [isNear, setNear] = useState(false);

  const update = () => {
    const scrolled = screen?.scrolledRef.current ?? 0;
    if (topRef.current < scrolled + 2 * Dimensions.get('window').height) setNear(true);
  };

  const measure = () => {
    const keepPlace = (top: number, height: number) => {
      // In the browser all of a covered screen seems to lie at its top.
      if (height === 0) return;
      topRef.current = top;
      update();
    };
    measureInContent(viewRef.current, screen?.scrollViewRef.current ?? null, keepPlace, () => setNear(true));
  };

  useEffect(() => {
    if (isNear || !screen) return;
    const scrollListener = screen.addScrollListener(update);
    const contentListener = screen.addContentListener(measure);
    return () => {
      screen.removeScrollListener(scrollListener);
      screen.removeContentListener(contentListener);
    };
  }, [isNear]);

  return { isNear, measure };
}
