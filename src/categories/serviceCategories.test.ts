import { ServiceCategory } from '#/graphql/schema.generated';
import { criticalCategories } from './criticalCategories';
import { getCategory, getCategoryString } from './serviceCategories';

const entries = Object.values(ServiceCategory).flatMap((key) => getCategory(key) ?? []);

test('all categories but one have a unique name and an icon', () => {
  expect(entries).toHaveLength(Object.values(ServiceCategory).length - 1);
  expect(new Set(entries.map(({ name }) => name)).size).toBe(entries.length);
  expect(entries.filter(({ Icon }) => typeof Icon !== 'function')).toEqual([]);
});

test('all critical categories and no others have a bold icon, which differs from the regular one', () => {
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
])('the category %s has the name %s, and is shown as "%s"', (key, name, text) => {
  expect(getCategory(key)?.name).toBe(name);
  expect(getCategoryString(key)).toBe(text);
});
