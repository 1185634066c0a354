import * as SecureStore from 'expo-secure-store';

// A push message may start the app while an iPhone is locked, so the entries must be readable then.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** The phone's keychain or keystore. */
export const secureStorage = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value, options),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
