/*
 * Feeds a sheet into a slot bar, with four strips below it ending alternately at y 19 and 21.25.
 */
import { createIcon } from './createIcon';

export const OfficeShredder1 = createIcon('OfficeShredder1', {
  lines:
    'M7 9.5v-5A1.5 1.5 0 0 1 8.5 3h7A1.5 1.5 0 0 1 17 4.5v5M4.5 9.5h15a1.5 1.5 0 0 1 1.5 1.5v1.75a1.5 1.5 0 0 1-1.5 1.5h-15a1.5 1.5 0 0 1-1.5-1.5v-1.75a1.5 1.5 0 0 1 1.5-1.5ZM6.75 14.25V19M10.25 14.25v7M13.75 14.25V19M17.25 14.25v7',
});
