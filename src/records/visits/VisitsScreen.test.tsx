import { screen } from '@testing-library/react-native';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext } from '#/testing/service';
import { createRecords } from '../../../service/records';
import { VisitsScreen } from './VisitsScreen';

const { workOrders } = createRecords();
const busy = workOrders.find(({ visits }) => visits.length === 3)!;

test('visits count from the oldest, and one that goes on tells little', async () => {
  // The staff's part comes later than the vendor's, and is waited for.
  await failNext({ operation: 'Facility_VisitsScreen_GetWorkOrder', delayMs: 300 });
  await renderSignedIn('manager', <VisitsScreen workOrderId={busy.id} />);
  await screen.findByText('Documented Work');
  expect(screen.queryByText(ExceptionViewStrings.errorTitle)).toBeNull();

  expect(screen.getAllByText(/^(Visit|Internal Assessment) /).map(({ props }) => props.children)).toEqual([
    'Visit In Progress',
    'Visit #2',
    'Visit #1',
    'Internal Assessment #1',
  ]);
  // Two of the vendor's visits have ended, and the assessment.
  expect(screen.getAllByText('Outcome')).toHaveLength(3);
  expect(screen.getByText('Additional visit needed')).toBeOnTheScreen();
  expect(screen.getByText('Unresolved')).toBeOnTheScreen();
});

test('visits that can’t be read are not taken for none', async () => {
  await failNext({ operation: 'Facility_VisitsScreen_GetVisits', status: 500, times: 9 });
  await renderSignedIn('manager', <VisitsScreen workOrderId={busy.id} />);
  expect(await screen.findByText(ExceptionViewStrings.errorTitle)).toBeOnTheScreen();
});
