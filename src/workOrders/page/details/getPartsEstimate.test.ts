import { getPartsEstimate } from './getPartsEstimate';

test.each([
  ['2026-03-05', '2026-03-05', 'Mar 5'],
  ['2026-03-05', '2026-03-09', 'Mar 5 - Mar 9'],
  ['2026-03-05', null, 'Not Specified'],
])('parts that are expected from %s to %s', (partsEstimatedDateStart, partsEstimatedDateEnd, text) => {
  expect(getPartsEstimate({ partsEstimatedDateStart, partsEstimatedDateEnd })).toBe(text);
});
