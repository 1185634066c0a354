/*
 * Lays a knife above a rounded board carrying one short vertical mark.
 */
import { createIcon } from './createIcon';

export const KnifeBoard = createIcon('KnifeBoard', {
  lines:
    'M5 10.5h14a2 2 0 0 1 2 2v6.5a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-6.5a2 2 0 0 1 2-2ZM3.25 7.5c1.5-3 5-4.5 9.75-4.5v4.5ZM13 5.25h7.5M6.5 14.25v3',
});
