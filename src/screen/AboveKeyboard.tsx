import { type ReactNode, type RefObject, useContext, useEffect, useRef } from 'react';
import { type ScrollView, View } from 'react-native';
import { KeyboardLift } from '#/components/layout/useKeyboardOverlap';
import { measureInContent } from './measureInContent';

type Props = {
  /** What scrolls the field. */
  scrollViewRef: RefObject<ScrollView | null>;
  children: ReactNode;
};

/** A drawer shrinks while the keyboard comes. Before it is done it can't be scrolled as far. */
const shrinkDuration = 400;

/** Around a field in a drawer, of which the keyboard leaves little: what is being written then begins at its top. */
export function AboveKeyboard({ scrollViewRef, children }: Props) {
  const viewRef = useRef<View>(null);
  const isLifted = useContext(KeyboardLift) > 0;

  useEffect(() => {
    if (!isLifted) return;
    const timer = setTimeout(() => {
      const scrollView = scrollViewRef.current;
      measureInContent(viewRef.current, scrollView, (top) => scrollView?.scrollTo({ y: top }));
    }, shrinkDuration);
    return () => clearTimeout(timer);
  }, [isLifted]);

  return <View ref={viewRef}>{children}</View>;
}
