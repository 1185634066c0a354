import { addNetworkStateListener, type NetworkState } from 'expo-network';

/**
 * Calls the listener when the phone has a connection again, or has changed to another network. Returns a function that
 * ends this.
 */
export function onConnectionReturn(listener: () => void): () => void {
  // Browsers report only changes. So if their first report is a connection, there was none before. Phones may first report
  // a connection that they already had. Then the listener is called once too often, which does no harm.
  let last: NetworkState = {};
  const subscription = addNetworkStateListener((state) => {
    // For some time, Android may stay connected to a network that can't reach the internet.
    const isBack = state.isInternetReachable && !last.isInternetReachable;
    // Android also reports each change of the signal.
    if (state.isConnected && (isBack || state.type !== last.type)) listener();
    last = state;
  });
  return () => subscription.remove();
}
