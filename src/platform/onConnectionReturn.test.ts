import { addNetworkStateListener, type NetworkState } from 'expo-network';
import { onConnectionReturn } from './onConnectionReturn';

const none = { type: 'NONE', isConnected: false, isInternetReachable: false };
const wifi = { type: 'WIFI', isConnected: true, isInternetReachable: true };
const mobile = { ...wifi, type: 'CELLULAR' };
const mobileWithoutInternet = { ...mobile, isInternetReachable: false };

test.each([
  ['the connection is lost', 0, [none]],
  ['the connection returns', 1, [none, wifi]],
  ['the first report is a connection', 1, [wifi]],
  ['only the signal changes', 1, [wifi, wifi, wifi]],
  ['the phone changes to another network', 2, [wifi, mobile]],
  ['the same network reaches the internet again', 2, [mobile, mobileWithoutInternet, mobile]],
])('if %s, the listener is called this often: %i', (_, count, states) => {
  const listener = jest.fn();
  onConnectionReturn(listener);
  const [report] = jest.mocked(addNetworkStateListener).mock.lastCall!;
  for (const state of states) report(state as NetworkState);
  expect(listener).toHaveBeenCalledTimes(count);
});
