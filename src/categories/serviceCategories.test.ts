import { ServiceCategory } from '#/graphql/schema.generated';
import { criticalCategories } from './criticalCategories';
import { getCategory, getCategoryString } from './serviceCategories';

const entries = Object.values(ServiceCategory).flatMap((key) => getCategory(key) ?? []);

test('every category but one has a name of its own and an icon', () => {
  expect(entries).toHaveLength(Object.values(ServiceCategory).length - 1);
  expect(new Set(entries.map(({ name }) => name)).size).toBe(entries.length);
  expect(entries.filter(({ Icon }) => typeof Icon !== 'function')).toEqual([]);
});

test('exactly the critical categories have a bold icon, which is not the regular one', () => {
  const bold = entries.filter(({ BoldIcon }) => BoldIcon);
  expect(bold.map(({ key }) => key).sort()).toEqual([...criticalCategories].sort());
  expect(bold.filter(({ Icon, BoldIcon }) => Icon === BoldIcon)).toEqual([]);
});

test.each([
  ['PLUMBING', 'Plumbing', 'Plumbing'],
  ['DRIVE_THU_ITEMS', 'Drive Thru Items', 'Drive Thru Items'],
  ['Miscellaneous', undefined, 'Miscellaneous'],
  ['plumbing', undefined, 'plumbing'],
  ['CHOWBOTICS', undefined, 'CHOWBOTICS'],
  ['toString', undefined, 'toString'],
  ['', undefined, ''],
  [null, undefined, ''],
  [undefined, undefined, ''],
])('%s is named "%s", and reads "%s" where a text is needed', (key, name, text) => {
  expect(getCategory(key)?.name).toBe(name);
  expect(getCategoryString(key)).toBe(text);
});
