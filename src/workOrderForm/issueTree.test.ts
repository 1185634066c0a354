import { sortPaths, toPathKey } from '#/components/drawers/treePaths';
import { getCategorySymptomsTree, getEquipmentSymptomsTree, type SymptomsTree } from './issueTree';

const symptom = (description: string) => ({ id: `id of ${description}`, description });

const node = (id: string, parent: string | null, symptoms: string[] = []) => ({
  id,
  name: `name of ${id}`,
  parent: parent === null ? null : { id: parent },
  symptoms: symptoms.map(symptom),
});

const top = ['root'];
const lights = ['root', 'name of lights'];

const look = ({ issueTree, pathTaxonomyIdMap }: SymptomsTree, path: string[]) => [
  issueTree[toPathKey(path)],
  pathTaxonomyIdMap[toPathKey(path)],
];

test("a category's tree starts below its top node, and only the lowest nodes have symptoms", () => {
  const tree = getCategorySymptomsTree([
    node('lights', 'electrical', ['Flickers', 'Dark']),
    node('electrical', null, ['Never offered']),
    node('panel', 'electrical'),
  ]);
  expect(look(tree, top)).toEqual([['name of lights', 'name of panel'], 'electrical']);
  expect(look(tree, lights)).toEqual([['Flickers', 'Dark'], 'lights']);
  expect(look(tree, ['root', 'name of panel'])).toEqual([[], 'panel']);
  expect(tree.symptomData[toPathKey([...lights, 'Dark'])]).toEqual({
    symptom: symptom('Dark'),
    taxonomyNodeId: 'lights',
  });
  expect(sortPaths(Object.keys(tree.symptomData))).toEqual([
    [...lights, 'Dark'],
    [...lights, 'Flickers'],
  ]);
});

test.each([
  [{ taxonomyNode: { id: 'ovens' } }, 'ovens'],
  [{ taxonomyNode: null }, null],
  [null, null],
])('the symptoms of equipment with the type %j belong to the node %p', (equipmentCategory, id) => {
  const tree = getEquipmentSymptomsTree({ equipmentCategory, symptoms: [symptom('Cold')] });
  expect(look(tree, top)).toEqual([['Cold'], id]);
  expect(tree.symptomData[toPathKey(['root', 'Cold'])]?.taxonomyNodeId).toBe(id);
});
