import { screen } from '@testing-library/react-native';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext } from '#/testing/service';
import { InternalRequestsFollowUpListScreen } from './InternalRequestsFollowUpListScreen';

test.each([
  ['PLUMBING', 'PLUMBING: Mop the floor'],
  [null, 'Mop the floor'],
])('a card with the category %s shows "%s"', async (serviceCategory, text) => {
  const workOrder = 'internalRequests.edges.node.workOrder';
  await failNext({
    operation: 'Facility_DailyMenuScreen_GetFollowUpInternalRequests',
    times: 9,
    values: { [`${workOrder}.serviceCategory`]: serviceCategory, [`${workOrder}.title`]: 'Mop the floor' },
  });
  await renderSignedIn(
    'manager',
    inDailyMenu(<InternalRequestsFollowUpListScreen onShowWorkOrder={() => {}} />),
  );
  expect((await screen.findAllByText(text)).length).toBeGreaterThan(0);
});
