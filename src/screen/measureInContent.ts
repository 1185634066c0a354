import type { ScrollView, View } from 'react-native';

// React Native's types leave it out.
type ScrollContainer = ScrollView & { getInnerViewRef?(): View | null };

/**
 * Finds where a view lies in what a container scrolls, however far that is scrolled at the moment. Where that can't be
 * found, the last known place is mostly still the best guess.
 */
export function measureInContent(
  view: View | null,
  scrollView: ScrollContainer | null,
  onMeasured: (top: number, height: number) => void,
  onFailed: () => void = () => {},
): void {
  const content = scrollView?.getInnerViewRef?.();
  if (view && content) {
    view.measureLayout(content, (_left, top, _width, height) => onMeasured(top, height), onFailed);
  } else onFailed();
}
