import { Linking } from 'react-native';

/** Opens the app's page in the phone's settings, where users can change its permissions. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
