import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

// A push message may start the app while an iPhone is locked. Entries keep the protection that they were first
// written with, so those of earlier versions are only read, and written anew in a place of their own.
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
