import type { ReactElement } from 'react';
import { FlatList, Keyboard, View } from 'react-native';
import { SearchBar } from '#/components/fields/SearchBar';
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
  /** Missing until they are loaded. */
  items: readonly Item[] | null | undefined;
  getKey(item: Item, index: number): string;
  loading?: boolean;
  /** Offered where the items are missing and no longer on their way. */
  onRetry?(): unknown;
  renderItem(item: Item): ReactElement;
  firstRow?: ReactElement | null;
  /** Follows the items, whatever is searched for, in place of a last divider. */
  lastRow?: ReactElement | null;
  /** Stays below the list while that scrolls. */
  pinnedRow?: ReactElement | null;
  /** For a list without items. */
  emptyView?: ReactElement | null;
  onDismiss(): void;
};

const nothingFound = <ListEmptyView />;

/** A drawer with a search bar over a list to choose from. */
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
}: Props<Item>) {
  const bottomPadding = useBottomPadding();
  const lastDivider = items?.length ? <Divider /> : null;
  return (
    <BottomDrawer
      visible={visible}
      onDismiss={onDismiss}
      title={title}
      description={description}
      disableBottomSafeAreaInset
      headerContent={
        <SearchBar searchBarText={searchText} onChangeText={onSearch} placeholder={searchPlaceholder} />
      }
    >
      <FlatList
        data={items}
        keyExtractor={getKey}
        renderItem={({ item }) => renderItem(item)}
        ItemSeparatorComponent={Divider}
        ListHeaderComponent={firstRow}
        // That nothing is there is told of the latest answer alone: the one before was to another search.
        ListEmptyComponent={
          items && !loading ? emptyView : <MissingList loading={loading} onRetry={onRetry} />
        }
        ListFooterComponent={lastRow === undefined ? lastDivider : lastRow}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => Keyboard.dismiss()}
        contentContainerStyle={{ paddingBottom: pinnedRow ? 0 : bottomPadding }}
      />
      {pinnedRow && <View style={{ paddingBottom: bottomPadding }}>{pinnedRow}</View>}
    </BottomDrawer>
  );
}
