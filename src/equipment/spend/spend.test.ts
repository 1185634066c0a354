import { getRepairSpend, getSpentPercentage } from './spend';

test("negative amounts don't reduce the cost of repairs", () => {
  expect(getRepairSpend({ historicalSpend: '120.00', totalSpend: '80.00' })).toBe(200);
  expect(getRepairSpend({ historicalSpend: '-200.00', totalSpend: '300.00' })).toBe(300);
  expect(getRepairSpend({ historicalSpend: null })).toBe(0);
});

test.each([
  [50, 100, 50],
  [0.4, 100, 0],
  [99.5, 100, 100],
  [150, 100, 150],
  [10, 0, 0],
  [10, -5, 0],
])('%s of %s are %s %%', (value, total, percentage) => {
  expect(getSpentPercentage(value, total)).toBe(percentage);
});
