import { getCategory } from '#/categories/serviceCategories';
import { TreeDrawer } from '#/components/drawers/TreeDrawer';
import { toPathKey } from '#/components/drawers/treePaths';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { IssueSelectorStrings as Strings } from '#/strings/IssueSelectorStrings';
import type { ChosenSymptom, SymptomsTree } from './issueTree';

type Props = {
  visible: boolean;
  tree: SymptomsTree;
  /** Its icon is shown above the lower levels. */
  categoryKey: ServiceCategory;
  selectIssue(choice: ChosenSymptom): void;
  onDismiss(): void;
};

/** A drawer in which the user finds a symptom level by level or with a search. */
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
