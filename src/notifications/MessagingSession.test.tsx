import { act, waitFor } from '@testing-library/react-native';
import { messaging } from '#/platform/messaging';
import { MeProvider, useMe } from '#/session/MeProvider';
import { renderInSession } from '#/testing/renderSignedIn';
import { changeAnswers } from '#/testing/service';
import { MessagingSession } from './MessagingSession';
import { NotificationProvider } from './NotificationProvider';

let refetchMe: () => Promise<unknown>;

function Probe() {
  refetchMe = useMe().refetch;
  return null;
}

test('after a change of the profile, in-app messaging has the new details, without another login', async () => {
  const logIn = jest.spyOn(messaging, 'logIn');
  const logOut = jest.spyOn(messaging, 'logOut');
  const updateUser = jest.spyOn(messaging, 'updateUser');
  await renderInSession(
    'manager',
    <MeProvider>
      <NotificationProvider userType="client" authenticated onOpenPath={() => {}}>
        <MessagingSession />
        <Probe />
      </NotificationProvider>
    </MeProvider>,
  );
  await waitFor(() => expect(logIn).toHaveBeenCalledTimes(1));
  await act(() => refetchMe());
  expect(updateUser).not.toHaveBeenCalled();

  changeAnswers('"lastName":"Torres"', '"lastName":"Torres-Lee"');
  await act(() => refetchMe());
  await waitFor(() => expect(updateUser).toHaveBeenCalledTimes(1));
  expect(updateUser).toHaveBeenCalledWith({ ...logIn.mock.calls[0]![0], name: 'Maya Torres-Lee' });

  changeAnswers(/"phone":"[^"]*"/g, '"phone":null');
  await act(() => refetchMe());
  await waitFor(() => expect(updateUser).toHaveBeenLastCalledWith(expect.objectContaining({ phone: '' })));
  expect([logIn.mock.calls.length, logOut.mock.calls.length]).toEqual([1, 0]);
});
