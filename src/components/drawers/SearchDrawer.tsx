import type { ReactElement } from 'react';
import { FlatList } from 'react-native';
import { SearchBar } from '#/components/fields/SearchBar';
import { ExceptionView } from '../feedback/ExceptionView';
import { LoadingCard } from '../feedback/LoadingCard';
import { Divider } from '../layout/Divider';
import { BottomDrawer } from './BottomDrawer';

type Props<Item> = {
  visible: boolean;
  title: string;
  description?: string;
  searchText: string;
  onSearch(text: string): void;
  searchPlaceholder?: string;
  items: readonly Item[];
  loading?: boolean;
  /** Given while the items are missing, because they could not be loaded. */
  onRetry?(): unknown;
  renderItem(item: Item): ReactElement;
  /** Follows the items, whatever is searched for. */
  lastRow?: ReactElement | null;
  onDismiss(): void;
};

/** A drawer with a search bar over a list to choose from. */
export function SearchDrawer<Item extends { id: string }>({
  visible,
  title,
  description,
  searchText,
  onSearch,
  searchPlaceholder,
  items,
  loading = false,
  onRetry,
  renderItem,
  lastRow,
  onDismiss,
}: Props<Item>) {
  return (
    <BottomDrawer
      visible={visible}
      onDismiss={onDismiss}
      title={title}
      description={description}
      headerContent={
        <SearchBar searchBarText={searchText} onChangeText={onSearch} placeholder={searchPlaceholder} />
      }
    >
      {onRetry ? (
        <ExceptionView onRetryPressed={onRetry} />
      ) : (
        <FlatList
          data={items}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => renderItem(item)}
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={loading ? LoadingCard : null}
          ListFooterComponent={
            <>
              {items.length > 0 && <Divider />}
              {lastRow}
            </>
          }
          keyboardShouldPersistTaps="handled"
        />
      )}
    </BottomDrawer>
  );
}
