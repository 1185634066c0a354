/*
 * Pairs a figure with an up arrow at x 16 and a down arrow at x 20.5.
 */
import { createIcon } from './createIcon';

export const SingleNeutralActionsUpDown = createIcon('SingleNeutralActionsUpDown', {
  lines:
    'M8.5 4a3.5 3.5 0 1 0 0 7a3.5 3.5 0 0 0 0-7ZM2.5 20v-1a6 6 0 0 1 10.5-4M16 20.5v-7.75M13.75 15L16 12.75L18.25 15M20.5 12.5v8M18.5 18.5l2 2l1.75-2',
});
