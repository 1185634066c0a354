import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain storage on the phone, for preferences. Never store secrets here. */
export const keyValueStorage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
