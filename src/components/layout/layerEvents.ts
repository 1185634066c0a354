import { BackHandler } from 'react-native';

/**
 * Hands every back request of the system to `handle` instead of the navigator. Returns what ends that. Browsers
 * want to know how many requests it has something to do for.
 */
export function interceptBackRequests(handle: () => void, _count = 1): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handle();
    return true;
  });
  return () => subscription.remove();
}

/** A layer's content is rendered elsewhere than its owner: a touch in it must not press what the owner lies in. */
export const keepPressesInside = { onStartShouldSetResponder: () => true };
