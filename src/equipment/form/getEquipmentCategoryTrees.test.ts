import { displayName, type EquipmentTypeNode, getEquipmentCategoryTrees } from './getEquipmentCategoryTrees';

const create = (name: string, above: EquipmentTypeNode[] = []): EquipmentTypeNode => {
  const self = { id: `id-${name}`, name };
  return { ...self, serviceCategory: above.length ? null : 'PLUMBING', path: [self, ...above] };
};

test('each type is listed below its parent', () => {
  const [a, b] = [create('A'), create('B')];
  const c = create('C', [a]);
  const { tree, pathIdMap, categoryTranslations } = getEquipmentCategoryTrees([
    a,
    b,
    null,
    c,
    create('D', [c, a]),
  ]);
  expect(tree).toEqual({ root: ['A', 'B'], 'root->A': ['C'], 'root->A->C': ['D'] });
  expect(pathIdMap).toEqual({
    'root->A': 'id-A',
    'root->B': 'id-B',
    'root->A->C': 'id-C',
    'root->A->C->D': 'id-D',
  });
  expect(categoryTranslations).toEqual({ A: 'PLUMBING', B: 'PLUMBING' });
  expect([displayName('id-C', pathIdMap), displayName('id-X', pathIdMap)]).toEqual(['C', '']);
});

test('if there is only one top-level type, the tree starts with the types below it', () => {
  const top = create('T');
  const { tree, pathIdMap } = getEquipmentCategoryTrees([top, create('C', [top]), create('D', [top])]);
  expect(tree).toEqual({ root: ['C', 'D'] });
  expect(pathIdMap).toEqual({ root: 'id-T', 'root->C': 'id-C', 'root->D': 'id-D' });
});
