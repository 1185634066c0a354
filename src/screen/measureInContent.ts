import type { ScrollView, View } from 'react-native';

// React Native's types lack this method.
type ScrollContainer = ScrollView & { getInnerViewRef?(): View | null };

/**
 * Measures where a view is in the content of a scroll view. The result doesn't depend on how far the user has scrolled.
 * After a failure, most callers keep the last known position, and need no `onFailed`.
 */
export function measureInContent(
  view: View | null,
  scrollView: ScrollContainer | null,
  onMeasured: (top: number, height: number) => void,
  onFailed: () => void = () => {},
): void {
  const content = scrollView?.getInnerViewRef?.();
  if (!view || !content) {
    onFailed();
    return;
  }
  view.measureLayout(
    content,
    (_left, top, width, height) => {
      // Browsers hide covered screens. Their views then have neither a size nor a position.
      if (width > 0) onMeasured(top, height);
    },
    onFailed,
  );
}
