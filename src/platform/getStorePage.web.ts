import type { StoreApp } from './getStorePage';

/** Returns the address of the store's web page. The addresses for phones open nothing in a browser. */
export const getStorePage = ({ iosAppId, androidAppId }: StoreApp): string =>
  /Android/.test(navigator.userAgent)
    ? `https://play.google.com/store/apps/details?id=${androidAppId}`
    : `https://apps.apple.com/app/id${iosAppId}`;
