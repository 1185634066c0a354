import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, type FlatListProps, View, type ViewInstance } from 'react-native';
import { ItemBoundary } from '#/components/feedback/ItemBoundary';
import { Column } from '#/components/layout/Column';
import { Spacer } from '#/components/layout/Spacer';
import { Typography } from '#/components/Typography';
import { BaseScreenHeader } from './BaseScreenHeader';
import { getStickyIndices } from './BaseScreenScrollView';
import { measureInContent } from './measureInContent';
import { useBaseScreen } from './ScreenProvider';
import { ScreenTabBar } from './ScreenTabBar';
import { type RefreshProps, useScrollContainer } from './useScrollContainer';

export type Section<Item> = {
  title: string;
  titleExtra?: ReactNode;
  data: readonly Item[];
  footer?: ReactElement | null;
};

type ItemInfo<Item> = { item: Item; index: number; section: Section<Item>; sectionIndex: number };

type Props<Item> = Pick<
  FlatListProps<Item>,
  'ListFooterComponent' | 'onEndReached' | 'onEndReachedThreshold' | 'style' | 'contentContainerStyle'
> &
  RefreshProps & {
    data?: readonly Section<Item>[] | null;
    /** Renders an item. Its `index` counts all rows of the list, including headers and titles. */
    renderItem?(info: ItemInfo<Item>): ReactNode;
    keyExtractor(info: ItemInfo<Item>): string;
    headers?: readonly ReactNode[];
    footer?: ReactElement | null;
    /** Between two items of a section. */
    listSeparator?: ReactNode;
    /** Rendered instead of the list if there are no sections. */
    emptyState?: ReactNode;
    /** Shows a tab for each section if there are at least two. */
    showTabBar?: boolean;
  };

type Entry<Item> = { fixed: ReactElement; titleOf?: number } | Omit<ItemInfo<Item>, 'index'>;

/** The space for the tabs above a section's title, after the user has pressed the section's tab. */
const jumpOffset = 42;
const activeOffset = jumpOffset + 4;

/** A list with sections, and tabs that scroll to them. */
export function BaseScreenSectionList<Item>({
  data,
  renderItem,
  keyExtractor,
  headers = [],
  footer,
  listSeparator,
  emptyState,
  showTabBar = false,
  refreshing,
  onRefresh,
  refreshControl,
  style,
  ...list
}: Props<Item>) {
  const { scrollViewRef } = useBaseScreen();
  const { container, overflows } = useScrollContainer({ refreshControl, onRefresh, refreshing });
  const listRef = useRef<FlatList<Entry<Item>>>(null);
  const [titleTops] = useState(() => new Map<number, number>());
  const [activeIndex, setActiveIndex] = useState(0);
  const sections = data ?? [];

  if (sections.length === 0 && emptyState && !refreshing) {
    return (
      <>
        {headers.map((header, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: headers have nothing else that identifies them
          <View key={index}>{header}</View>
        ))}
        {emptyState}
      </>
    );
  }

  const followScroll = (y: number) => {
    const active = sections.findLastIndex((_, index) => {
      const top = titleTops.get(index);
      return top !== undefined && top < y + activeOffset;
    });
    if (active !== -1) setActiveIndex(active);
  };

  const sectionEntries = sections.flatMap((section, sectionIndex): Entry<Item>[] => [
    ...(sectionIndex > 0 ? [{ fixed: <Spacer size={32} /> }] : []),
    {
      titleOf: sectionIndex,
      fixed: <SectionTitle section={section} onMeasured={(top) => void titleTops.set(sectionIndex, top)} />,
    },
    ...section.data.map((item) => ({ item, section, sectionIndex })),
    ...(section.footer ? [{ fixed: section.footer }] : []),
  ]);

  const shownHeaders = headers.filter(Boolean) as ReactElement[];
  const hasTabs = showTabBar && sections.length > 1;
  const sectionsStart = shownHeaders.length + (hasTabs ? 2 : 0);

  const jumpTo = (sectionIndex: number) => {
    const position = sectionEntries.findIndex((entry) => 'fixed' in entry && entry.titleOf === sectionIndex);
    listRef.current?.scrollToIndex({ index: sectionsStart + position, viewOffset: jumpOffset });
  };
  const tabs = [
    <BaseScreenHeader key="tabs" background="default">
      <ScreenTabBar sections={sections} activeIndex={activeIndex} onPressTab={jumpTo} />
    </BaseScreenHeader>,
    <Spacer key="space" size={24} />,
  ];
  const before = hasTabs ? [...shownHeaders, ...tabs] : shownHeaders;

  const entries: Entry<Item>[] = [
    ...before.map((fixed) => ({ fixed })),
    ...sectionEntries,
    ...(footer ? [{ fixed: footer }] : []),
  ];

  return (
    <FlatList
      {...list}
      {...container}
      ref={(flatList) => {
        listRef.current = flatList;
        scrollViewRef.current = flatList?.getNativeScrollRef() ?? null;
      }}
      onScroll={(event) => {
        container.onScroll(event);
        followScroll(event.nativeEvent.contentOffset.y);
      }}
      data={entries}
      keyExtractor={(entry, index) =>
        'fixed' in entry ? `header-${index}` : keyExtractor({ ...entry, index })
      }
      renderItem={({ item: entry, index }) => {
        if ('fixed' in entry) return entry.fixed;
        const previous = entries[index - 1];
        return (
          <Column>
            {previous && !('fixed' in previous) && listSeparator}
            <ItemBoundary item={entry.item}>
              {() => <Column paddingHorizontal={24}>{renderItem?.({ ...entry, index })}</Column>}
            </ItemBoundary>
          </Column>
        );
      }}
      // A row that was never rendered has no known position. Scrolling near it renders it.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        listRef.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
        setTimeout(() => listRef.current?.scrollToIndex({ index, viewOffset: jumpOffset }), 100);
      }}
      scrollEnabled={overflows || Boolean(refreshControl)}
      stickyHeaderIndices={getStickyIndices(before)}
      // `FlatList` never unmounts its initial rows, so the title and the sticky headers must be among them.
      initialNumToRender={before.length + 10}
      style={[{ flex: 1 }, style]}
    />
  );
}

type SectionTitleProps = {
  section: { title: string; titleExtra?: ReactNode };
  onMeasured(top: number): void;
};

function SectionTitle({ section, onMeasured }: SectionTitleProps) {
  const { scrollViewRef, addContentListener, removeContentListener } = useBaseScreen();
  const viewRef = useRef<ViewInstance>(null);
  const measure = () => measureInContent(viewRef.current, scrollViewRef.current, onMeasured);

  useEffect(() => {
    const listener = addContentListener(measure);
    return () => removeContentListener(listener);
  }, []);

  return (
    <View
      ref={viewRef}
      onLayout={measure}
      style={{ flexDirection: 'row', gap: 4, marginBottom: 16, paddingHorizontal: 24 }}
    >
      <Typography role="heading3" accessibilityRole="header">
        {section.title}
      </Typography>
      {section.titleExtra}
    </View>
  );
}
