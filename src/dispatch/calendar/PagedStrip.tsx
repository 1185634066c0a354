import { type ReactElement, useEffect, useRef } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';

type Props = {
  count: number;
  /** The page in sight. */
  index: number;
  onIndexChange(index: number): void;
  renderPage(index: number): ReactElement;
};

/** Pages as wide as the window, side by side. */
export function PagedStrip({ count, index, onIndexChange, renderPage }: Props) {
  const { width } = useWindowDimensions();
  const listRef = useRef<FlatList<number>>(null);
  const shown = useRef(index);

  useEffect(() => {
    if (shown.current === index) return;
    shown.current = index;
    listRef.current?.scrollToOffset({ offset: index * width, animated: false });
  }, [index, width]);

  const follow = (offset: number) => {
    const next = Math.round(offset / width);
    if (next === shown.current || Math.abs(offset - next * width) > 2) return;
    shown.current = next;
    onIndexChange(next);
  };

  return (
    <FlatList
      ref={listRef}
      key={width}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      data={Array.from({ length: count }, (_, page) => page)}
      keyExtractor={String}
      initialScrollIndex={index}
      initialNumToRender={1}
      windowSize={3}
      getItemLayout={(_, page) => ({ length: width, offset: width * page, index: page })}
      onScroll={(event) => follow(event.nativeEvent.contentOffset.x)}
      scrollEventThrottle={32}
      renderItem={({ item }) => <View style={{ width }}>{renderPage(item)}</View>}
      style={{ flexGrow: 0 }}
    />
  );
}
