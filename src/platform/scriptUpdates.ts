import * as Updates from 'expo-updates';
import { AppState } from 'react-native';

async function checkForUpdate() {
  try {
    const { isAvailable } = await Updates.checkForUpdateAsync();
    // The new scripts take over at the next start, never under the user's hands.
    if (isAvailable) await Updates.fetchUpdateAsync();
  } catch (error) {
    console.debug('Script update check failed:', error);
  }
}

/** Over-the-air updates of the app's scripts. */
export const scriptUpdates = {
  /** Looks for newer scripts whenever the app returns to the foreground. */
  checkOnResume(): void {
    if (!Updates.isEnabled || __DEV__) return;
    AppState.addEventListener('change', (state) => {
      if (state === 'active') void checkForUpdate();
    });
  },
  /** Follows the app's version, as in "2.8.3 (1f0c9a3e)"; null for the scripts that the app was built with. */
  installedLabel: (): string | null =>
    Updates.isEmbeddedLaunch || !Updates.updateId ? null : ` (${Updates.updateId.slice(0, 8)})`,
};
