import { screen } from '@testing-library/react-native';
import { ServiceCategory } from '#/graphql/schema.generated';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext } from '#/testing/service';
import { ActiveBudgetsScreen } from './ActiveBudgetsScreen';

const all = Object.values(ServiceCategory);
const { Plumbing, Asbestos } = ServiceCategory;

/** Renders the list. Each budget is for these expenses, services and categories. */
async function renderBudgets(configuration: Record<string, unknown>) {
  const values = Object.entries(configuration).map(([field, value]) => [
    `budgets.edges.node.configuration.${field}`,
    value,
  ]);
  await failNext({
    operation: 'Facility_DailyMenuScreen_GetActiveBudgets',
    times: 9,
    values: Object.fromEntries(values),
  });
  await renderSignedIn('manager', inDailyMenu(<ActiveBudgetsScreen />));
  await screen.findAllByText('Total Budget');
}

test.each([
  ['one category', [Plumbing], 'Plumbing'],
  ['a category without a name', [Asbestos], 'ASBESTOS'],
  ['all categories except one', all.slice(1), `${all.length - 1} Categories`],
  ['all categories', all, undefined],
  // The number of categories alone doesn't show that one is missing.
  ['a category twice and without another one', [...all.slice(1), all[1]], `${all.length} Categories`],
])('the card of a budget for %s says so', async (_, serviceCategories, text) => {
  await renderBudgets({
    isCapex: true,
    isOpex: true,
    isMaintenancePlan: true,
    isOnDemand: true,
    serviceCategories,
  });
  if (text) expect(screen.getAllByText(text).length).toBeGreaterThan(0);
  else expect(screen.queryAllByText(/Categories$/).length).toBe(0);
});

test('values that the service leaves out count as "no"', async () => {
  await renderBudgets({
    isCapex: null,
    isOpex: false,
    isMaintenancePlan: null,
    isOnDemand: true,
    serviceCategories: null,
  });
  expect(screen.getAllByText('Repairs').length).toBeGreaterThan(1);
  expect(screen.queryAllByText(/^(OpEx|CapEx|Maintenance Plan)$|Categories$/).length).toBe(0);
});
