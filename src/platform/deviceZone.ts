import { AppState } from 'react-native';

/**
 * Shows times in the new zone after the user has travelled. The phones' JavaScript engine notices a new zone only when
 * it computes the offset of a date that isn't in its cache. So each time that the user returns to the app, this reads
 * the hour of a random date. A fixed date would be in the cache from the second time on.
 */
export function followDeviceZone(): void {
  AppState.addEventListener('change', (state) => {
    if (state === 'active') new Date(Date.now() * Math.random()).getHours();
  });
}
