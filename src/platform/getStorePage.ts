import { Platform } from 'react-native';

/** The names of an app in the stores. */
export type StoreApp = { iosAppId: string; androidAppId: string };

/** The page of an app in the phone's store. */
export const getStorePage = ({ iosAppId, androidAppId }: StoreApp): string =>
  Platform.OS === 'android'
    ? `market://details?id=${androidAppId}`
    : `itms-apps://apps.apple.com/app/id${iosAppId}`;
