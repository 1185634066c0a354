import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { unreachable } from '#/components/layout/AppLayer';

type Props = {
  count: number;
  /** The visible page. */
  index: number;
  onIndexChange(index: number): void;
  renderPage(index: number): ReactElement;
};

/**
 * Shows pages side by side, each as wide as the window. Pages that are out of sight have no content, but they keep
 * their width. Otherwise, browsers would jump to the first page.
 *
 * Only the visible page can be reached with the Tab key or a screen reader. Otherwise, both would lead through all pages
 * before they reach what comes after the strip.
 */
export function PagedStrip(props: Props) {
  const { width } = useSafeAreaFrame();
  // If the window gets another width, the strip starts again at the visible page.
  return <Pages key={width} width={width} {...props} />;
}

function Pages({ width, count, index, onIndexChange, renderPage }: Props & { width: number }) {
  const scrollRef = useRef<ScrollViewInstance>(null);
  const shown = useRef(index);
  const [nearest, setNearest] = useState(index);
  // This offset must not change, because phones would scroll to it even while the user is swiping.
  const [firstIndex] = useState(index);

  const scrollToShown = () => scrollRef.current?.scrollTo({ x: shown.current * width, animated: false });

  // Browsers ignore `contentOffset`.
  useLayoutEffect(scrollToShown, []);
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
      horizontal
      scrollsToTop={false}
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: firstIndex * width, y: 0 }}
      onScroll={(event) => follow(event.nativeEvent.contentOffset.x)}
      scrollEventThrottle={32}
      style={{ flexGrow: 0 }}
    >
      {Array.from({ length: count }, (_, page) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages never change their order
        <View key={page} style={{ width }}>
          {(page === index || Math.abs(page - nearest) <= 1) && (
            <View {...(page !== index && unreachable)}>{renderPage(page)}</View>
          )}
        </View>
      ))}
    </ScrollView>
  );
}
