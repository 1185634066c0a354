/*
 * Shows one full figure, with only the outer edge of a second behind it.
 */
import { createIcon } from './createIcon';

export const MultipleNeutral2 = createIcon('MultipleNeutral2', {
  lines:
    'M9 4.5a3.5 3.5 0 1 0 0 7a3.5 3.5 0 0 0 0-7ZM2.75 20v-1a6.25 6.25 0 0 1 12.5 0v1M15.5 4.7a3.5 3.5 0 0 1 0 6.6M18 13.75A6.25 6.25 0 0 1 21.25 19v1',
});
