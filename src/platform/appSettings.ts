import { Linking } from 'react-native';

/** Opens the app's own page in the phone's settings, where its permissions are changed. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
