import { type ReactNode, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { measureInContent } from '#/screen/measureInContent';
import { useBaseScreen } from '#/screen/ScreenProvider';

type Props = {
  /** For a question that may load slowly. If the user has scrolled up since their answer, the page doesn't move. */
  hasScrolledUp?(): boolean;
  /** If the page hasn't moved to the question yet, it does so when this answer changes. */
  answer?: boolean;
  children: ReactNode;
};

/**
 * Wraps the beginning of a question that appears after an answer. Scrolls to it, because on a small phone it can appear
 * below the visible part. The user would then only see that "Submit" stays disabled.
 */
export function NextQuestion({ hasScrolledUp, answer, children }: Props) {
  const { scrollViewRef } = useBaseScreen();
  const viewRef = useRef<ViewInstance>(null);
  const hasMoved = useRef(false);

  const show = () => {
    // The layout also changes while the user types several lines.
    if (hasMoved.current || hasScrolledUp?.()) return;
    hasMoved.current = true;
    const scrollView = scrollViewRef.current;
    measureInContent(viewRef.current, scrollView, (top) => scrollView?.scrollTo({ y: top }));
  };

  return (
    <View key={String(answer)} ref={viewRef} onLayout={show}>
      {children}
    </View>
  );
}
