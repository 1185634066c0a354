import { getFrequency } from './getFrequency';

test.each([
  ['DAY', 1, 'Every day'],
  ['WEEK', 3, 'Every 3 weeks'],
  ['MONTH', 2, 'Every 2 months'],
  ['QUARTER', 1, 'Every month'],
  ['MONTH', 0, ''],
  [null, 2, ''],
])('%s, %s: "%s"', (unit, value, text) => {
  expect(getFrequency({ unit, value })).toBe(text);
});
