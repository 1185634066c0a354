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

/** The names that lead from the top of the tree to a node or to one of its symptoms. */
export type Path = readonly string[];

export const ROOT_NAME = 'root';
const SEPARATOR = '->';

export const toKey = (path: Path): string => path.join(SEPARATOR);

/** What can be wrong, by the keys of the paths that lead there. */
export type SymptomsTree = {
  /** What a node leads to: the names of the nodes below it, or else the descriptions of its symptoms. */
  issueTree: ReadonlyMap<string, readonly string[]>;
  pathTaxonomyIdMap: ReadonlyMap<string, string>;
  symptomData: ReadonlyMap<string, ChosenSymptom>;
};

const getDescriptions = (symptoms: readonly Symptom[]) => symptoms.map(({ description }) => description);

/** The issues of a category. Its top node has no name of its own; symptoms hang at the ends of the tree. */
export function getCategorySymptomsTree(nodes: readonly TaxonomyNode[]): SymptomsTree {
  const issueTree = new Map<string, readonly string[]>();
  const pathTaxonomyIdMap = new Map<string, string>();
  const symptomData = new Map<string, ChosenSymptom>();
  const childrenOf = new Map<string | undefined, TaxonomyNode[]>();
  for (const node of nodes) {
    const siblings = childrenOf.get(node.parent?.id);
    if (siblings) siblings.push(node);
    else childrenOf.set(node.parent?.id, [node]);
  }

  const visit = ({ id, symptoms }: TaxonomyNode, path: Path) => {
    const key = toKey(path);
    const children = childrenOf.get(id) ?? [];
    pathTaxonomyIdMap.set(key, id);
    issueTree.set(key, children.length ? children.map(({ name }) => name) : getDescriptions(symptoms));
    for (const child of children) visit(child, [...path, child.name]);
    if (children.length) return;
    for (const symptom of symptoms) {
      symptomData.set(toKey([...path, symptom.description]), { symptom, taxonomyNodeId: id });
    }
  };

  const [top] = childrenOf.get(undefined) ?? [];
  if (top) visit(top, [ROOT_NAME]);
  return { issueTree, pathTaxonomyIdMap, symptomData };
}

/** What usually breaks on a piece of equipment, as a tree of one level. */
export function getEquipmentSymptomsTree({ symptoms, equipmentCategory }: Equipment): SymptomsTree {
  const taxonomyNodeId = equipmentCategory?.taxonomyNode?.id ?? '';
  return {
    issueTree: new Map([[ROOT_NAME, getDescriptions(symptoms)]]),
    pathTaxonomyIdMap: new Map([[ROOT_NAME, taxonomyNodeId]]),
    symptomData: new Map(
      symptoms.map((symptom) => [toKey([ROOT_NAME, symptom.description]), { symptom, taxonomyNodeId }]),
    ),
  };
}

/** All ways to a symptom, in the order in which a search lists them. */
export const getSearchablePaths = ({ symptomData }: SymptomsTree): Path[] =>
  [...symptomData.keys()]
    .map((key) => ({ path: key.split(SEPARATOR), text: key.replaceAll(SEPARATOR, '') }))
    .sort((a, b) => a.text.localeCompare(b.text))
    .map(({ path }) => path);
