import { isLockedOut } from './isLockedOut';

test.each([
  ['2.8.3', false],
  ['2.8.4', true],
  ['2.9', true],
  ['2.10.0', true],
  ['3', true],
  ['2.7.9', false],
  ['1.99.99', false],
  ['2.8', false],
  ['2.8.3.1', false],
])('version 2.8.3 with the minimum %s', (minimum, lockedOut) => {
  expect(isLockedOut('2.8.3', minimum)).toBe(lockedOut);
});
