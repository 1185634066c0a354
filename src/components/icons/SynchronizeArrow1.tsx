/*
 * Turns one arrow half a circle about (12, 12) to make the other, with stroke width 2.
 */
import { createIcon } from './createIcon';

export const SynchronizeArrow1 = createIcon('SynchronizeArrow1', {
  lines:
    'M4 10.5a8.25 8.25 0 0 1 14.75-3.25M19.5 3v4.75h-4.75M20 13.5a8.25 8.25 0 0 1-14.75 3.25M4.5 21v-4.75h4.75',
  strokeWidth: 2,
});
