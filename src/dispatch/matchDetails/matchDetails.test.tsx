import { screen } from '@testing-library/react-native';
import { ServiceCategory, VendorStatus } from '#/graphql/schema.generated';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext } from '#/testing/service';
import { createPlaceholderMatch, type VendorMatch } from '../vendors/vendorSelection';
import { MatchDetailsScreen } from './MatchDetailsScreen';
import { NewMatchDetailsScreen } from './NewMatchDetailsScreen';

const vendor = {
  id: 'v',
  name: 'Anchor',
  profile: { id: 'p', status: VendorStatus.Paused, favoritedBrands: [] },
};
const match: VendorMatch = {
  ...createPlaceholderMatch(vendor, ServiceCategory.Plumbing),
  qualityScore: 0,
  firstTimeFixRate: 0.857,
  isNewToFacility: true,
  vendorSkills: Array.from({ length: 12 }, (_, index) => ({ id: `${index}`, description: `Skill ${index}` })),
  vendorPriceRate: {
    id: 'r',
    hourlyLabourRate: null,
    hourlyLabourRateLowerBound: '0',
    hourlyLabourRateUpperBound: '85',
    minServiceCallRate: '0',
    minServiceCallHours: '2',
    updatedAt: null,
  },
};
const dispatchContext = { facility: 'f', serviceCategory: ServiceCategory.Plumbing };

test('if the reviews can’t be loaded, the profile still shows the vendor’s prices and skills', async () => {
  await failNext({ operation: 'Vendor_SelectVendorSection_GetPerformanceProfile', status: 500 });
  await renderSignedIn('manager', <NewMatchDetailsScreen dispatchContext={dispatchContext} match={match} />);
  expect(await screen.findByText('Customer Reviews')).toBeOnTheScreen();
  for (const text of ['$0 - $85', '86%', 'Plumbing Skills', '+2 More']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  // The minimum charge and the number of completed jobs are 0. A score of 0 isn't shown.
  expect(screen.getAllByText('0').length).toBe(2);
  expect(screen.getAllByText('Not available').length).toBe(1);
  expect(screen.queryAllByText('Favorited by').length).toBe(0);
});

test('a profile shows an hourly rate that starts at 0, even if the service sends it as a number', async () => {
  const vendorPriceRate = { ...match.vendorPriceRate!, hourlyLabourRateLowerBound: 0 as never };
  await renderSignedIn(
    'manager',
    <NewMatchDetailsScreen dispatchContext={dispatchContext} match={{ ...match, vendorPriceRate }} />,
  );
  expect(await screen.findByText('$0 - $85')).toBeOnTheScreen();
});

test('if the number of completed jobs is unknown, its line in the profile stays empty', async () => {
  await renderSignedIn(
    'manager',
    <NewMatchDetailsScreen
      dispatchContext={dispatchContext}
      match={{ ...match, completedWorkOrderCount: null }}
    />,
  );
  expect(await screen.findByText('Jobs Completed')).toBeOnTheScreen();
  expect(screen.queryAllByText('null').length).toBe(0);
  // This is the text for the score.
  expect(screen.getAllByText('Not available').length).toBe(1);
});

test('the cards of a paused vendor say so, and explain its score of 0', async () => {
  await renderSignedIn(
    'manager',
    <MatchDetailsScreen dispatchContext={dispatchContext} match={match} favorited />,
  );
  expect(await screen.findByText('Currently not accepting work orders')).toBeOnTheScreen();
  expect(screen.getByText(/^The score is calculated/)).toBeOnTheScreen();
  expect(screen.getByText(/for the Plumbing service category/)).toBeOnTheScreen();
});

test.each([
  ['0.00', ['$0 - $0', '$0', DispatchScreenStrings.priceRateDisclaimer]],
  [0, ['Not available', 'Not available', DispatchScreenStrings.noPriceInfoText]],
])('if all rates are %j, the cards show %j', async (zero, texts) => {
  const vendorPriceRate = {
    ...match.vendorPriceRate!,
    hourlyLabourRateLowerBound: zero as string,
    hourlyLabourRateUpperBound: zero as string,
    minServiceCallRate: zero as string,
  };
  await renderSignedIn(
    'manager',
    <MatchDetailsScreen
      dispatchContext={dispatchContext}
      match={{ ...match, vendorPriceRate }}
      favorited={false}
    />,
  );
  const rates = await screen.findAllByText(/^(\$|Not available|Rates are|The vendor has)/);
  expect(rates.map(({ props }) => props.children)).toEqual(texts);
});
