import { BackHandler } from 'react-native';

/**
 * Calls `handle` instead of the navigator whenever the user goes back. Returns a function that ends this. Browsers need
 * `count`, the number of steps that `handle` can go back.
 */
export function interceptBackRequests(handle: () => void, _count = 1): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handle();
    return true;
  });
  return () => subscription.remove();
}

/** Keeps a press in a layer from also pressing the components around the place where the layer is written. */
export const keepPressesInside = { onStartShouldSetResponder: () => true };
