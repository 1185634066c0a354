import { Platform } from 'react-native';

/** The ids of an app in the stores. */
export type StoreApp = { iosAppId: string; androidAppId: string };

/** Returns the address of an app's page in the phone's store. */
export const getStorePage = ({ iosAppId, androidAppId }: StoreApp): string =>
  Platform.OS === 'android'
    ? `market://details?id=${androidAppId}`
    : `itms-apps://apps.apple.com/app/id${iosAppId}`;
