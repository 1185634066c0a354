import { searchItems } from './searchItems';

const facilities = [
  { id: '1', texts: ['Main Kitchen', null, 'Chicago'] },
  { id: '2', texts: ['Lakeside', '9 North Main Street', 'Chicago', undefined] },
  { id: '3', texts: ['O’Brien’s "Grill"', '7'] },
];

test.each([
  ['', ['1', '2', '3']],
  ['  ', ['1', '2', '3']],
  ['MAIN', ['1', '2']],
  [' main', ['2']],
  ['chicago', ['1', '2']],
  ['illinois', []],
  [`o'brien‘s “grill”`, ['3']],
])('searching for "%s" finds the items %j', (searchText, ids) => {
  expect(searchItems(facilities, searchText, ({ texts }) => texts).map(({ id }) => id)).toEqual(ids);
});
