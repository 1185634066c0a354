import { searchPaths } from './treePaths';

const paths = [
  ['root', 'Oven', 'Doesn’t heat'],
  ['root', 'Oven', 'Heats unevenly'],
];

test.each([
  ['oven', []],
  ['HEAT', ['Doesn’t heat', 'Heats unevenly']],
  ["doesn't", ['Doesn’t heat']],
])('the search for "%s" finds %j', (text, names) => {
  expect(searchPaths(paths, text).map((path) => path.at(-1))).toEqual(names);
});
