import { BackHandler } from 'react-native';

/** Hands every back request of the system to `handle` instead of the navigator. Returns what ends that. */
export function interceptBackRequests(handle: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handle();
    return true;
  });
  return () => subscription.remove();
}

/** A layer's content is rendered elsewhere than its owner: a touch in it must not press what the owner lies in. */
export const keepPressesInside = { onStartShouldSetResponder: () => true };
