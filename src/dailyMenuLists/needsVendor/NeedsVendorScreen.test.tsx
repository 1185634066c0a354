import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext } from '#/testing/service';
import { NeedsVendorScreen } from './NeedsVendorScreen';

test.each([
  ['can choose a vendor', 'doesn’t use', ['workOrder.description', 'workOrder.firstVisitSchedulingNotes'], 1],
  ['reads an error', 'uses', ['workOrder.taxonomyNode'], 0],
])('the user %s if fields fail that the search for vendors %s', async (_, __, failedFields, count) => {
  await failNext({ operation: 'Facility_NeedsVendor_GetWorkOrderDetails', failedFields });
  const onShowDispatch = jest.fn();
  await renderSignedIn(
    'manager',
    inDailyMenu(<NeedsVendorScreen onShowWorkOrder={() => {}} onShowDispatch={onShowDispatch} />),
  );
  fireEvent.press((await screen.findAllByLabelText('Select New Vendor'))[0]!);
  if (count === 0) await screen.findByText('Internal error.');
  await waitFor(() => expect(onShowDispatch.mock.calls.length).toBe(count));
});
