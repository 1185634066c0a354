import { getCategory } from '#/categories/serviceCategories';
import { TreeDrawer } from '#/components/drawers/TreeDrawer';
import { toPathKey } from '#/components/drawers/treePaths';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { IssueSelectorStrings as Strings } from '#/strings/IssueSelectorStrings';
import type { ChosenSymptom, SymptomsTree } from './issueTree';

type Props = {
  visible: boolean;
  tree: SymptomsTree;
  /** Its icon heads the lower levels. */
  categoryKey: ServiceCategory;
  selectIssue(choice: ChosenSymptom): void;
  onDismiss(): void;
};

/** Leads down the tree of issues to a symptom, or straight to it by a search. */
export function IssueSelector({ visible, tree, categoryKey, selectIssue, onDismiss }: Props) {
  const { issueTree, pathTaxonomyIdMap, symptomData } = tree;
  return (
    <TreeDrawer
      visible={visible}
      title={Strings.issueSelectorLabel}
      description={Strings.issueSelectorSubtitle}
      levels={issueTree}
      searchKeys={Object.keys(symptomData)}
      getLevelIcon={() => getCategory(categoryKey)?.Icon}
      nothingFoundText={Strings.cantFindIssue}
      onChoose={(path) => {
        const choice = symptomData[toPathKey(path)];
        if (choice) selectIssue(choice);
      }}
      onChooseOther={(level) =>
        selectIssue({ symptom: null, taxonomyNodeId: pathTaxonomyIdMap[toPathKey(level)] ?? null })
      }
      onDismiss={onDismiss}
    />
  );
}
