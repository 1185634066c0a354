import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

// A push message may start the app while an iPhone is locked, so the entries must be readable then. An entry keeps the
// protection with which it was first written. So entries from earlier versions are only read, and new entries are
// written to a separate service of the keychain.
const options = Platform.select({
  ios: { keychainService: 'unlockedOnce', keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK },
});

/** The phone's keychain or keystore. */
export const secureStorage = {
  get: async (key: string): Promise<string | null> =>
    (await SecureStore.getItemAsync(key, options)) ?? SecureStore.getItemAsync(key),
  set: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value, options),
  async remove(key: string): Promise<void> {
    await SecureStore.deleteItemAsync(key);
    await SecureStore.deleteItemAsync(key, options);
  },
};
