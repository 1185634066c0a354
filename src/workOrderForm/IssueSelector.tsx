import { useMemo, useState } from 'react';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { DrawerSubnavHeader } from '#/components/drawers/DrawerSubnavHeader';
import { OtherRow } from '#/components/drawers/OtherRow';
import { SearchDrawer } from '#/components/drawers/SearchDrawer';
import { ListEmptyView } from '#/components/feedback/ListEmptyView';
import { Divider } from '#/components/layout/Divider';
import { Text } from '#/components/Text';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { IssueSelectorStrings as Strings } from '#/strings/IssueSelectorStrings';
import {
  type ChosenSymptom,
  getSearchablePaths,
  type Path,
  ROOT_NAME,
  type SymptomsTree,
  toKey,
} from './issueTree';
import { getCategory } from './serviceCategories';

type Props = {
  visible: boolean;
  tree: SymptomsTree;
  /** Its icon heads the lower levels. */
  categoryKey: ServiceCategory;
  selectIssue(choice: ChosenSymptom): void;
  onDismiss(): void;
};

const top: Path = [ROOT_NAME];
const shortestSearch = 3;

/** Leads down the tree of issues to a symptom, or straight to it by a search. */
export function IssueSelector({ visible, tree, categoryKey, selectIssue, onDismiss }: Props) {
  const { issueTree, pathTaxonomyIdMap, symptomData } = tree;
  const [searchText, setSearchText] = useState('');
  const [place, setPlace] = useState({ tree, path: top });
  // Another tree begins at its top.
  const path = place.tree === tree ? place.path : top;
  const level = issueTree.has(toKey(path)) ? path : path.slice(0, -1);
  const isBelowTop = level.length > 1;
  const searchablePaths = useMemo(() => getSearchablePaths(tree), [tree]);

  const goTo = (path: Path) => {
    setPlace({ tree, path });
    const choice = issueTree.has(toKey(path)) ? undefined : symptomData.get(toKey(path));
    if (choice) selectIssue(choice);
  };

  const search = (text: string) => {
    setSearchText(text);
    setPlace({ tree, path: top });
  };

  const renderRow = (rowPath: Path) => {
    const isMarked = toKey(rowPath) === toKey(path) && path !== level;
    const isFound = searchText !== '';
    return (
      <DrawerListItem
        label={rowPath.at(-1)?.trim()}
        description={
          isFound &&
          rowPath.length > 2 && (
            <Text fontSize={14} color="subdued">
              {rowPath.slice(1, -1).join(' / ')}
            </Text>
          )
        }
        hasChildren={!isFound && Boolean(issueTree.get(toKey(rowPath))?.length)}
        subnavItem={!isFound && isBelowTop}
        isSelected={isMarked}
        onPress={() => goTo(isMarked ? level : rowPath)}
      />
    );
  };

  const drawer = {
    visible,
    title: Strings.issueSelectorLabel,
    description: Strings.issueSelectorSubtitle,
    searchText,
    onSearch: search,
    // Two places of one name share a path.
    getKey: (rowPath: Path, index: number) => `${index} ${toKey(rowPath)}`,
    renderItem: renderRow,
    onDismiss,
  };

  if (searchText) {
    const text = searchText.toLowerCase();
    const found =
      text.length < shortestSearch
        ? []
        : searchablePaths.filter((candidate) => candidate.at(-1)?.toLowerCase().includes(text));
    return (
      <SearchDrawer
        {...drawer}
        items={found}
        emptyView={<ListEmptyView description={Strings.cantFindIssue} />}
      />
    );
  }
  return (
    <SearchDrawer
      {...drawer}
      items={issueTree.get(toKey(level))?.map((name) => [...level, name]) ?? []}
      firstRow={
        <>
          {isBelowTop && (
            <>
              <Divider />
              <DrawerSubnavHeader
                label={level.at(-1) ?? ''}
                Icon={getCategory(categoryKey)?.Icon}
                onPressBack={() => setPlace({ tree, path: level.slice(0, -1) })}
              />
            </>
          )}
          <Divider />
        </>
      }
      lastRow={
        <OtherRow
          onPress={() =>
            selectIssue({ symptom: null, taxonomyNodeId: pathTaxonomyIdMap.get(toKey(level)) ?? null })
          }
        />
      }
    />
  );
}
