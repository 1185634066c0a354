import type { ScrollViewInstance, ViewInstance } from 'react-native';

/**
 * Measures where a view is in the content of a scroll view. The result doesn't depend on how far the user has scrolled,
 * except for a header that sticks to the top. So `onMeasured` also gets the distance that was scrolled at that moment,
 * which no scroll event may have reported yet. After a failure, most callers keep the last known position, and need no
 * `onFailed`.
 */
export function measureInContent(
  view: ViewInstance | null,
  scrollView: ScrollViewInstance | null,
  onMeasured: (top: number, height: number, scrolled: number) => void,
  onFailed: () => void = () => {},
): void {
  const content = scrollView?.getInnerViewRef();
  if (!view || !content) {
    onFailed();
    return;
  }
  view.measureLayout(
    content,
    (_left, top, width, height) => {
      // Browsers hide covered screens. Their views then have neither a size nor a position.
      if (width > 0) onMeasured(top, height, scrollView?.scrollTop ?? 0);
    },
    onFailed,
  );
}
