/*
 * Stacks a knobbed handle on a stamp base, above a separate ground stroke.
 */
import { createIcon } from './createIcon';

export const DesignToolStamp = createIcon('DesignToolStamp', {
  lines:
    'M9.75 13.5c0.75-2 0.25-3.25-0.75-4.5a4 4 0 1 1 6 0c-1 1.25-1.5 2.5-0.75 4.5M4.5 17v-1.5a2 2 0 0 1 2-2h11a2 2 0 0 1 2 2V17ZM5 20.5h14',
});
