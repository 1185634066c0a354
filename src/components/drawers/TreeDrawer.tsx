import { useEffect, useMemo, useState } from 'react';
import { ListEmptyView } from '../feedback/ListEmptyView';
import type { Icon } from '../icons/createIcon';
import { Divider } from '../layout/Divider';
import { Text } from '../Text';
import { DrawerListItem } from './DrawerListItem';
import { DrawerSubnavHeader } from './DrawerSubnavHeader';
import { OtherRow } from './OtherRow';
import { SearchDrawer } from './SearchDrawer';
import {
  isLevel,
  type Levels,
  rootPath,
  searchPaths,
  sortPaths,
  type TreePath,
  toPathKey,
} from './treePaths';

type Props = {
  visible: boolean;
  title: string;
  description?: string;
  /** Missing until they are loaded. */
  levels: Levels | null | undefined;
  /** The keys of the paths that can be found by their last name. */
  searchKeys: readonly string[];
  loading?: boolean;
  onRetry?(): unknown;
  /** How a name is shown, where it isn't shown as it is. */
  getRow?(name: string): { label: string; Icon?: Icon } | undefined;
  /** Stands beside the name of an opened level. */
  getLevelIcon?(level: TreePath): Icon | undefined;
  nothingFoundText: string;
  /** Begins at the top each time, instead of where it was left. */
  opensAnew?: boolean;
  /** While the search text is too short to look for, what was found before stays. */
  keepsFound?: boolean;
  /** Something without anything below it was pressed. */
  onChoose(path: TreePath): void;
  /** Whether the top level ends with the way out for those who don't find what they look for, as the others do. */
  topHasOther?: boolean;
  /** What is looked for isn't on this level. */
  onChooseOther(level: TreePath): void;
  onDismiss(): void;
};

const shortestSearch = 3;

/** A drawer that leads down a tree level by level, or straight to what is searched for. */
export function TreeDrawer({
  visible,
  levels,
  searchKeys,
  getRow,
  getLevelIcon,
  nothingFoundText,
  opensAnew = false,
  keepsFound = false,
  topHasOther = true,
  onChoose,
  onChooseOther,
  ...drawer
}: Props) {
  const [place, setPlace] = useState({ levels, path: rootPath });
  const [searchText, setSearchText] = useState('');
  /** The last text that was long enough to look for. */
  const [lastWanted, setLastWanted] = useState('');
  /** The level was opened from what was found, so that is where it leads back to. */
  const [isFound, setFound] = useState(false);
  const paths = useMemo(() => sortPaths(searchKeys), [searchKeys]);
  // Another tree begins at its top.
  const path = place.levels === levels ? place.path : rootPath;
  const setPath = (path: TreePath) => setPlace({ levels, path });

  useEffect(() => {
    if (visible && opensAnew) setPath(rootPath);
  }, [visible, opensAnew]);

  const isChosen = Boolean(levels && path.length > 1 && !isLevel(levels, path));
  const level = isChosen ? path.slice(0, -1) : path;
  const isTop = level.length === 1;
  const isSearching = searchText !== '';
  const wanted = keepsFound || searchText.length >= shortestSearch ? lastWanted : '';
  const below = (levels?.[toPathKey(level)] ?? []).map((name): TreePath => [...level, name]);
  /** What was found shows, also with one of it chosen. */
  const found = isSearching && (isTop || (isChosen && isFound));

  const search = (text: string) => {
    setSearchText(text);
    if (text === '' || text.length >= shortestSearch) setLastWanted(text);
    setPath(rootPath);
  };

  const press = (pressed: TreePath) => {
    if (toPathKey(pressed) === toPathKey(path)) return setPath(found ? rootPath : level);
    setFound(found);
    setPath(pressed);
    if (levels && !isLevel(levels, pressed)) onChoose(pressed);
  };

  const goBack = () =>
    setPath(isSearching && (isFound || level.length === 2) ? rootPath : level.slice(0, -1));

  const renderRow = (row: TreePath) => {
    const name = row.at(-1) ?? '';
    const above = row.slice(1, -1).join(' / ');
    const look = isSearching ? undefined : getRow?.(name);
    return (
      <DrawerListItem
        label={look?.label ?? name.trim()}
        Icon={look?.Icon}
        description={isSearching && above ? <Text color="subdued">{above}</Text> : null}
        isSelected={toPathKey(row) === toPathKey(path)}
        hasChildren={Boolean(levels?.[toPathKey(row)]?.length)}
        subnavItem={!isSearching && !isTop}
        onPress={() => press(row)}
      />
    );
  };

  return (
    <SearchDrawer
      {...drawer}
      visible={visible}
      searchText={searchText}
      onSearch={search}
      items={levels && (found ? (wanted ? searchPaths(paths, wanted) : []) : below)}
      // Two places of one name share a path.
      getKey={(row, index) => `${index} ${toPathKey(row)}`}
      renderItem={renderRow}
      firstRow={
        found ? null : (
          <>
            {!isTop && (
              <>
                <Divider />
                <DrawerSubnavHeader
                  label={level.at(-1) ?? ''}
                  Icon={isSearching ? undefined : getLevelIcon?.(level)}
                  onPressBack={goBack}
                />
              </>
            )}
            <Divider />
          </>
        )
      }
      lastRow={
        isSearching || !levels || (isTop && !topHasOther) ? undefined : (
          <OtherRow onPress={() => onChooseOther(level)} />
        )
      }
      emptyView={found && (wanted || !keepsFound) ? <ListEmptyView description={nothingFoundText} /> : null}
    />
  );
}
