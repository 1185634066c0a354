import { screen, waitFor } from '@testing-library/react-native';
import { DailyMenuContextProvider } from '#/dailyMenu/DailyMenuContextProvider';
import { NeedsQuoteApprovalStrings as Strings } from '#/strings/NeedsQuoteApprovalStrings';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { countSent, failNext } from '#/testing/service';
import { NeedsQuoteApprovalScreen } from './NeedsQuoteApprovalScreen';

const way = () => {};

test.each([[null], [[]]])('a work order whose quote sets are %j has no card', async (quoteSets) => {
  const operation = 'Facility_DailyMenuScreen_GetNeedsQuoteApprovalWorkOrders';
  await failNext({ operation, times: 9, values: { 'workOrders.edges.node.quoteSets': quoteSets } });
  await renderSignedIn(
    'manager',
    <DailyMenuContextProvider onShowWorkOrder={way} onShowEquipment={way} onShowCompleteWorkOrder={way}>
      <NeedsQuoteApprovalScreen onShowWorkOrder={way} />
    </DailyMenuContextProvider>,
  );
  await waitFor(async () => expect(await countSent(operation)).toBeGreaterThan(0));
  // The count beside the title comes with the list.
  await screen.findByText(/^\d+$/);
  expect(screen.getByText(Strings.title)).toBeOnTheScreen();
  expect(screen.queryAllByText(/^Action on Quote/).length).toBe(0);
});
