import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NotificationsScreen } from '#/profile/NotificationsScreen';
import { TasksScreen } from '#/records/tasks/TasksScreen';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext, getSent } from '#/testing/service';
import { createRecords } from '../../service/records';

const request = createRecords().internalRequests.find(({ tasks }) =>
  tasks.some(({ content }) => content === 'Mount the rails'),
)!;

test.each([
  [
    'a task is checked off',
    <TasksScreen key="" workOrderId={request.workOrder.id} />,
    'Tasks',
    { role: 'checkbox', name: 'Mount the rails', checked: false },
    'Facility_TasksScreen_CheckUncheckWorkOrderTask',
  ],
  [
    'a notification is switched off',
    <NotificationsScreen key="" />,
    'Equipment Alerts',
    { role: 'switch', name: 'Sensor Alarm Triggered: Email', checked: true },
    'SetUserNotificationPreference',
  ],
])(
  'if %s and the response gets lost, a second press sends the same value again',
  async (_, content, title, { role, name, checked }, operation) => {
    await renderSignedIn('manager', content);
    fireEvent.press(await screen.findByText(title));
    const press = async () =>
      fireEvent.press(await screen.findByRole(role, { name, checked, disabled: false }));

    await failNext({ operation, drop: 'afterwards' });
    await press();
    await screen.findByText(ExceptionStrings.genericActionError);
    // A refetch would arrive within this time.
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
    await press();

    await waitFor(() => expect(screen.queryAllByRole(role, { name, checked: !checked }).length).toBe(1));
    const [first, ...others] = await getSent(operation);
    expect(others).toEqual([first]);
  },
);
