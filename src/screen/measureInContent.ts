import type { ScrollView, View } from 'react-native';

// React Native's types leave it out.
type ScrollContainer = ScrollView & { getInnerViewRef?(): View | null };

/** Finds where a view lies in what a container scrolls, however far that is scrolled at the moment. */
export function measureInContent(
  view: View | null,
  scrollView: ScrollContainer | null,
  onMeasured: (top: number, height: number) => void,
): void {
  const content = scrollView?.getInnerViewRef?.();
  if (!view || !content) return;
  view.measureLayout(
    content,
    (_left, top, width, height) => {
      // What a browser hides lies nowhere.
      if (width > 0) onMeasured(top, height);
    },
    // The last known place is still the best guess.
    () => {},
  );
}
