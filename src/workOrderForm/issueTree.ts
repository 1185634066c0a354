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

/** The chosen symptom with the id of its node in the tree. The symptom is null if none fits. */
export type ChosenSymptom = { symptom: Symptom | null; taxonomyNodeId: string | null };

/** A tree of issues. Each object in it has the keys of paths, as `toPathKey` returns them. */
export type SymptomsTree = {
  /** The names of the nodes below each node. The lowest nodes have the descriptions of their symptoms instead. */
  issueTree: Levels;
  pathTaxonomyIdMap: Readonly<Record<string, string | null>>;
  symptomData: Readonly<Record<string, ChosenSymptom>>;
};

const getDescriptions = (symptoms: readonly Symptom[]) => symptoms.map(({ description }) => description);

/**
 * Creates the tree of a service category. Paths don't contain the name of its top node. Only the lowest nodes have
 * symptoms.
 */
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

/**
 * Creates a tree with one level from the equipment's own symptoms. The node's id is null if the type of the equipment
 * isn't in the issue tree.
 */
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
