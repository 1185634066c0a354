import type { ReactElement } from 'react';
import { FlatList } from 'react-native';
import { BottomDrawer } from '#/components/BottomDrawer';
import { Divider } from '#/components/Divider';
import { LoadingCard } from '#/components/LoadingCard';
import { SearchBar } from '#/components/SearchBar';

type Props<Item> = {
  visible: boolean;
  title: string;
  searchText: string;
  onSearch(text: string): void;
  searchPlaceholder?: string;
  items: readonly Item[];
  loading?: boolean;
  renderItem(item: Item): ReactElement;
  onDismiss(): void;
};

/** A drawer with a search bar over a list to choose from. */
export function SearchDrawer<Item extends { id: string }>({
  visible,
  title,
  searchText,
  onSearch,
  searchPlaceholder,
  items,
  loading = false,
  renderItem,
  onDismiss,
}: Props<Item>) {
  return (
    <BottomDrawer
      visible={visible}
      onDismiss={onDismiss}
      title={title}
      headerContent={
        <SearchBar searchBarText={searchText} onChangeText={onSearch} placeholder={searchPlaceholder} />
      }
    >
      <FlatList
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderItem(item)}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={loading ? LoadingCard : null}
        ListFooterComponent={items.length ? Divider : null}
        keyboardShouldPersistTaps="handled"
      />
    </BottomDrawer>
  );
}
