import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { changeAnswers, failNext } from '#/testing/service';
import { NeedsVendorScreen } from './NeedsVendorScreen';

test.each([
  ['doesn’t use', 'can choose a vendor', ['workOrder.description', 'workOrder.firstVisitSchedulingNotes'], 1],
  ['uses', 'reads an error', ['workOrder.taxonomyNode'], 0],
])('if a field that the search %s can’t be read, the user %s', async (_, __, failedFields, count) => {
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

test('the user can choose a vendor even if the list of photos is missing', async () => {
  changeAnswers(/"images":\[[^\]]*\]/g, '"images":null');
  const onShowDispatch = jest.fn();
  await renderSignedIn(
    'manager',
    inDailyMenu(<NeedsVendorScreen onShowWorkOrder={() => {}} onShowDispatch={onShowDispatch} />),
  );
  fireEvent.press((await screen.findAllByLabelText('Select New Vendor'))[0]!);
  await waitFor(() => expect(onShowDispatch.mock.calls.length).toBe(1));
});
