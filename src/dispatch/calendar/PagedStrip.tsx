import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';

type Props = {
  count: number;
  /** The page in sight. */
  index: number;
  onIndexChange(index: number): void;
  renderPage(index: number): ReactElement;
};

/**
 * Pages as wide as the window, side by side. Those out of sight are empty, but keep their places: where a page is
 * missing, a browser comes to rest at the very first one.
 */
export function PagedStrip({ count, index, onIndexChange, renderPage }: Props) {
  const { width } = useWindowDimensions();
  const scrollRef = useRef<ScrollView>(null);
  const shown = useRef(index);
  const [nearest, setNearest] = useState(index);
  // Phones move to an offset whenever it changes, even under the finger.
  const [firstIndex] = useState(index);

  const scrollToShown = () => scrollRef.current?.scrollTo({ x: shown.current * width, animated: false });

  // A browser takes no offset to begin with.
  useLayoutEffect(scrollToShown, [width]);
  useEffect(() => {
    if (shown.current === index) return;
    shown.current = index;
    scrollToShown();
  }, [index]);

  const follow = (offset: number) => {
    const next = Math.round(offset / width);
    setNearest(next);
    if (next === shown.current || Math.abs(offset - next * width) > 2) return;
    shown.current = next;
    onIndexChange(next);
  };

  return (
    <ScrollView
      ref={scrollRef}
      key={width}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: firstIndex * width, y: 0 }}
      onScroll={(event) => follow(event.nativeEvent.contentOffset.x)}
      scrollEventThrottle={32}
      style={{ flexGrow: 0 }}
    >
      {Array.from({ length: count }, (_, page) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
        <View key={page} style={{ width }}>
          {(page === index || Math.abs(page - nearest) <= 1) && renderPage(page)}
        </View>
      ))}
    </ScrollView>
  );
}
