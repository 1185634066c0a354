import { type ReactNode, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { measureInContent } from '#/screen/measureInContent';
import { useBaseScreen } from '#/screen/ScreenProvider';

/**
 * Wraps the beginning of a question that appears after an answer. Scrolls to it, because on a small phone it can appear
 * below the visible part. The user would then only see that "Submit" stays disabled.
 */
export function NextQuestion({ children }: { children: ReactNode }) {
  const { scrollViewRef } = useBaseScreen();
  const viewRef = useRef<ViewInstance>(null);
  const hasMoved = useRef(false);

  const show = () => {
    // The layout also changes while the user types several lines.
    if (hasMoved.current) return;
    hasMoved.current = true;
    const scrollView = scrollViewRef.current;
    measureInContent(viewRef.current, scrollView, (top) => scrollView?.scrollTo({ y: top }));
  };

  return (
    <View ref={viewRef} onLayout={show}>
      {children}
    </View>
  );
}
