import type { StoreApp } from './getStorePage';

/** The stores have pages for browsers, too; their own kinds of address open nothing there. */
export const getStorePage = ({ iosAppId, androidAppId }: StoreApp): string =>
  /Android/.test(navigator.userAgent)
    ? `https://play.google.com/store/apps/details?id=${androidAppId}`
    : `https://apps.apple.com/app/id${iosAppId}`;
