import type { ReactElement } from 'react';
import { FlatList, Keyboard, View } from 'react-native';
import { SearchBar } from '#/components/fields/SearchBar';
import { ItemBoundary } from '../feedback/ItemBoundary';
import { ListEmptyView } from '../feedback/ListEmptyView';
import { MissingList } from '../feedback/MissingList';
import { Divider } from '../layout/Divider';
import { useBottomPadding } from '../layout/useBottomPadding';
import { BottomDrawer } from './BottomDrawer';

type Props<Item> = {
  visible: boolean;
  title: string;
  description?: string;
  searchText: string;
  onSearch(text: string): void;
  searchPlaceholder?: string;
  /** Missing until the items are loaded. */
  items: readonly Item[] | null | undefined;
  getKey(item: Item, index: number): string;
  loading?: boolean;
  /** Called when the user presses "Try again", which appears if the items couldn't be loaded. */
  onRetry?(): unknown;
  renderItem(item: Item): ReactElement;
  firstRow?: ReactElement;
  /** Shown below the items instead of a divider, also during a search. */
  lastRow?: ReactElement;
  /** Shown below the list. It doesn't scroll. */
  pinnedRow?: ReactElement | null;
  /** Shown if the list is empty. */
  emptyView?: ReactElement | null;
  onDismiss(): void;
  onBack?(): void;
};

const nothingFound = <ListEmptyView />;

/** A drawer with a search bar and a list to choose from. */
export function SearchDrawer<Item>({
  visible,
  title,
  description,
  searchText,
  onSearch,
  searchPlaceholder,
  items,
  getKey,
  loading = false,
  onRetry,
  renderItem,
  firstRow,
  lastRow,
  pinnedRow,
  emptyView = nothingFound,
  onDismiss,
  onBack,
}: Props<Item>) {
  const bottomPadding = useBottomPadding();
  const lastDivider = items?.length ? <Divider /> : undefined;
  return (
    <BottomDrawer
      visible={visible}
      onDismiss={onDismiss}
      onBack={onBack}
      title={title}
      description={description}
      disableBottomSafeAreaInset
      headerContent={
        <SearchBar searchBarText={searchText} onChangeText={onSearch} placeholder={searchPlaceholder} />
      }
    >
      <FlatList
        data={items ?? undefined}
        keyExtractor={getKey}
        renderItem={({ item }) => <ItemBoundary item={item}>{() => renderItem(item)}</ItemBoundary>}
        ItemSeparatorComponent={Divider}
        ListHeaderComponent={firstRow}
        // While a search is loading, `items` still has the results of the last search. If these are empty, the new ones
        // may not be.
        ListEmptyComponent={
          items && !loading ? (
            (emptyView ?? undefined)
          ) : (
            <MissingList loading={loading} hasPicture={false} onRetry={onRetry} />
          )
        }
        ListFooterComponent={lastRow ?? lastDivider}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => Keyboard.dismiss()}
        contentContainerStyle={{ paddingBottom: pinnedRow ? 0 : bottomPadding }}
      />
      {pinnedRow && <View style={{ paddingBottom: bottomPadding }}>{pinnedRow}</View>}
    </BottomDrawer>
  );
}
