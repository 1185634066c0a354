import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext, getServiceLog } from '#/testing/service';
import { createRecords } from '../../../service/records';
import { TasksScreen } from './TasksScreen';

const operation = 'Facility_TasksScreen_CheckUncheckWorkOrderTask';
const { internalRequests } = createRecords();
const getId = (task: string) =>
  internalRequests.find(({ tasks }) => tasks.some(({ content }) => content === task))!.workOrder.id;

beforeEach(() => {
  // Toasts outlive a test.
  jest.useFakeTimers({ advanceTimers: true });
});
afterEach(() => jest.useRealTimers());

const getTask = () => screen.getByRole('checkbox', { name: 'Mount the rails' });

test('who is assigned checks off a task, once for two presses', async () => {
  await renderSignedIn('manager', <TasksScreen workOrderId={getId('Mount the rails')} />);
  await screen.findByText('Mount the rails');
  expect(screen.queryByText('Only assigned staff can check off tasks')).toBeNull();

  await failNext({ operation, status: 500 });
  fireEvent.press(getTask());
  expect(await screen.findByText(ExceptionStrings.genericActionError)).toBeOnTheScreen();
  expect(getTask()).not.toBeChecked();

  fireEvent.press(getTask());
  fireEvent.press(getTask());
  await waitFor(() => expect(getTask()).toBeChecked());
  const sent = (await getServiceLog()).filter((entry) => entry.operation === operation);
  expect(sent).toHaveLength(2);
});

test.each([
  [
    'others are told why they can’t',
    'technician',
    'Mount the rails',
    'Only assigned staff can check off tasks',
  ],
  ['a request that has ended stays as it was', 'technician', 'Oil the latch', 'Notes on Incomplete Tasks'],
])('%s', async (_, username, task, text) => {
  await renderSignedIn(username, <TasksScreen workOrderId={getId(task)} />);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  for (const checkbox of screen.getAllByRole('checkbox')) expect(checkbox).toBeDisabled();
});
