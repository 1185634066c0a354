/*
 * Splits the backrest at x 12 into two seats, between rounded arms on short legs.
 */
import { createIcon } from './createIcon';

export const SofaDouble = createIcon('SofaDouble', {
  lines:
    'M5 10.75V7.5a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v3.25M2.75 12.5a1.88 1.88 0 0 1 3.75 0v2h11v-2a1.88 1.88 0 0 1 3.75 0V17a1.5 1.5 0 0 1-1.5 1.5H4.25A1.5 1.5 0 0 1 2.75 17ZM12 5.5v9M5.5 18.5v2M18.5 18.5v2',
});
