import { addNetworkStateListener, type NetworkState } from 'expo-network';

/**
 * Calls the listener when the phone has a connection again, or has changed to another network. Returns a function that
 * ends this.
 */
export function onConnectionReturn(listener: () => void): () => void {
  // Browsers report only changes, so there was no connection before the first one that they report. Phones may first
  // report the current connection. This calls the listener once too often, which does no harm.
  let last: NetworkState = {};
  const subscription = addNetworkStateListener((state) => {
    // Android may keep a network that can't reach the internet for some time.
    const isBack = state.isInternetReachable && !last.isInternetReachable;
    // Android also reports each change of the signal.
    if (state.isConnected && (isBack || state.type !== last.type)) listener();
    last = state;
  });
  return () => subscription.remove();
}
