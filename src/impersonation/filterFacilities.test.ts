import { filterFacilities } from './filterFacilities';

const facility = (id: string, name: string, address: string | null = null) => ({
  id,
  name,
  address,
  addressLine2: null,
  city: { id: 'c', name: 'Chicago' },
  cityName: 'Chicago',
  province: null,
  postalCode: null,
});
const facilities = [facility('1', 'Main Kitchen'), facility('2', 'Lakeside', '9 North Main Street')];

test.each([
  ['', ['1', '2']],
  ['  ', ['1', '2']],
  ['MAIN', ['1', '2']],
  [' main', ['2']],
  ['chicago', ['1', '2']],
  ['illinois', []],
])('"%s" finds %j', (searchText, ids) => {
  expect(filterFacilities(facilities, searchText).map(({ id }) => id)).toEqual(ids);
});
