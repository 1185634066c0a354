import { screen, waitFor } from '@testing-library/react-native';
import { NeedsQuoteApprovalStrings as Strings } from '#/strings/NeedsQuoteApprovalStrings';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { countSent, failNext } from '#/testing/service';
import { NeedsQuoteApprovalScreen } from './NeedsQuoteApprovalScreen';

test.each([[null], [[]]])('a work order whose quote sets are %j has no card', async (quoteSets) => {
  const operation = 'Facility_DailyMenuScreen_GetNeedsQuoteApprovalWorkOrders';
  await failNext({ operation, times: 9, values: { 'workOrders.edges.node.quoteSets': quoteSets } });
  await renderSignedIn('manager', inDailyMenu(<NeedsQuoteApprovalScreen onShowWorkOrder={() => {}} />));
  await waitFor(async () => expect(await countSent(operation)).toBeGreaterThan(0));
  // The count beside the title comes with the list.
  await screen.findByText(/^\d+$/);
  expect(screen.getByText(Strings.title)).toBeOnTheScreen();
  expect(screen.queryAllByText(/^Action on Quote/).length).toBe(0);
});
