import { type Levels, ROOT_NAME, rootPath, type TreePath, toPathKey } from '#/components/drawers/treePaths';

type Symptom = { id: string; description: string };

type TaxonomyNode = {
  id: string;
  name: string;
  parent: { id: string } | null;
  symptoms: readonly Symptom[];
};

type Equipment = {
  symptoms: readonly Symptom[];
  equipmentCategory: { taxonomyNode: { id: string } | null } | null;
};

/** A symptom with the place in the tree at which it was chosen. */
export type ChosenSymptom = { symptom: Symptom | null; taxonomyNodeId: string | null };

/** What can be wrong, by the keys of the paths that lead there. */
export type SymptomsTree = {
  /** What a node leads to: the names of the nodes below it, or else the descriptions of its symptoms. */
  issueTree: Levels;
  pathTaxonomyIdMap: Readonly<Record<string, string | null>>;
  symptomData: Readonly<Record<string, ChosenSymptom>>;
};

const getDescriptions = (symptoms: readonly Symptom[]) => symptoms.map(({ description }) => description);

/** The issues of a category. Its top node has no name of its own; symptoms hang at the ends of the tree. */
export function getCategorySymptomsTree(nodes: readonly TaxonomyNode[]): SymptomsTree {
  const issueTree: Record<string, readonly string[]> = {};
  const pathTaxonomyIdMap: Record<string, string> = {};
  const symptomData: Record<string, ChosenSymptom> = {};
  const childrenOf = new Map<string | undefined, TaxonomyNode[]>();
  for (const node of nodes) {
    const siblings = childrenOf.get(node.parent?.id);
    if (siblings) siblings.push(node);
    else childrenOf.set(node.parent?.id, [node]);
  }

  const visit = ({ id, symptoms }: TaxonomyNode, path: TreePath) => {
    const key = toPathKey(path);
    const children = childrenOf.get(id) ?? [];
    pathTaxonomyIdMap[key] = id;
    issueTree[key] = children.length ? children.map(({ name }) => name) : getDescriptions(symptoms);
    for (const child of children) visit(child, [...path, child.name]);
    if (children.length) return;
    for (const symptom of symptoms) {
      symptomData[toPathKey([...path, symptom.description])] = { symptom, taxonomyNodeId: id };
    }
  };

  const [top] = childrenOf.get(undefined) ?? [];
  if (top) visit(top, rootPath);
  return { issueTree, pathTaxonomyIdMap, symptomData };
}

/** What usually breaks on a piece of equipment, as a tree of one level; it may stand outside of the issue tree. */
export function getEquipmentSymptomsTree({ symptoms, equipmentCategory }: Equipment): SymptomsTree {
  const taxonomyNodeId = equipmentCategory?.taxonomyNode?.id ?? null;
  return {
    issueTree: { [ROOT_NAME]: getDescriptions(symptoms) },
    pathTaxonomyIdMap: { [ROOT_NAME]: taxonomyNodeId },
    symptomData: Object.fromEntries(
      symptoms.map((symptom) => [toPathKey([...rootPath, symptom.description]), { symptom, taxonomyNodeId }]),
    ),
  };
}
