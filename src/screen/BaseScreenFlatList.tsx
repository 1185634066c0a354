import { type ComponentType, memo, type ReactElement, useEffect, useRef } from 'react';
import { FlatList, type FlatListProps, type ListRenderItemInfo, View } from 'react-native';
import { ItemBoundary } from '#/components/feedback/ItemBoundary';
import { getStickyIndices } from './BaseScreenScrollView';
import { useBaseScreen } from './ScreenProvider';
import { type RefreshProps, useScrollContainer } from './useScrollContainer';

type FixedEntry = ReactElement | null | undefined | false | '' | 0;

type Props<Item> = Pick<
  FlatListProps<Item>,
  | 'ListFooterComponent'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'extraData'
  | 'numColumns'
  | 'windowSize'
  | 'onScrollBeginDrag'
  | 'style'
  | 'contentContainerStyle'
> &
  RefreshProps & {
    data?: readonly Item[] | null;
    /** Renders an item. Its `index` also counts the headers. */
    renderItem?(info: ListRenderItemInfo<Item>): ReactElement | null;
    keyExtractor?(item: Item, index: number): string;
    /** Rendered above the items, and scrolled with them. Each `ScreenHeader` sticks to the top. */
    headers?: readonly FixedEntry[];
    /** Rendered below the headers if there are no items and the list isn't `refreshing`. */
    emptyState?: FixedEntry;
    /** When this changes, the list scrolls to its top. */
    listKey?: string;
    /** Rendered above every item but the first. */
    ItemSeparatorComponent?: ComponentType | null;
  };

type Entry<Item> = { fixed: FixedEntry } | { item: Item };

/** The scrolling content of a screen with a long list. It renders only the rows near the visible ones. */
export function BaseScreenFlatList<Item>({
  data,
  renderItem,
  keyExtractor,
  headers = [],
  emptyState,
  ItemSeparatorComponent,
  listKey,
  refreshing,
  onRefresh,
  refreshControl,
  style,
  ...list
}: Props<Item>) {
  const { scrollViewRef } = useBaseScreen();
  const { frame, container, overflows, canRefresh } = useScrollContainer({
    refreshControl,
    onRefresh,
    refreshing,
  });

  const shownKey = useRef(listKey);
  useEffect(() => {
    if (shownKey.current === listKey) return;
    shownKey.current = listKey;
    scrollViewRef.current?.scrollTo({ y: 0, animated: false });
  }, [listKey]);

  const items = data ?? [];
  const showsEmptyState = items.length === 0 && Boolean(emptyState) && !refreshing;
  const fixed = showsEmptyState ? [...headers, emptyState] : headers;
  const entries: Entry<Item>[] = [...fixed.map((fixed) => ({ fixed })), ...items.map((item) => ({ item }))];

  return (
    <View {...frame}>
      <FlatList
        {...list}
        {...container}
        ref={(flatList) => {
          scrollViewRef.current = flatList?.getNativeScrollRef() ?? null;
        }}
        data={entries}
        keyExtractor={(entry, index) => {
          if ('fixed' in entry) return `header-${index}`;
          return keyExtractor?.(entry.item, index) ?? String(index);
        }}
        renderItem={({ item: entry, index, separators }) =>
          'fixed' in entry ? (
            entry.fixed || null
          ) : (
            <ItemRow
              item={entry.item}
              index={index}
              separators={separators}
              renderItem={renderItem as ItemRowProps['renderItem']}
              Separator={index > fixed.length ? ItemSeparatorComponent : null}
              extraData={list.extraData}
            />
          )
        }
        scrollEnabled={overflows || canRefresh || Boolean(refreshControl)}
        stickyHeaderIndices={getStickyIndices(headers)}
        // `FlatList` never unmounts its initial rows, so the title and the sticky headers must be among them.
        initialNumToRender={headers.length + 10}
        style={[{ flex: 1 }, style]}
      />
    </View>
  );
}

type ItemRowProps = {
  item: unknown;
  index: number;
  separators: ListRenderItemInfo<unknown>['separators'];
  renderItem?(info: ListRenderItemInfo<unknown>): ReactElement | null;
  Separator?: ComponentType | null;
  extraData: unknown;
};

/** Skips rows that haven't changed, because `FlatList` renders all of its rows whenever the screen renders. */
const ItemRow = memo(function ItemRow({ item, index, separators, renderItem, Separator }: ItemRowProps) {
  return (
    <>
      {Separator && <Separator />}
      <ItemBoundary item={item}>{() => renderItem?.({ item, index, separators })}</ItemBoundary>
    </>
  );
});
