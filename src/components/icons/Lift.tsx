/*
 * Splits a rounded frame at x 12, with an up chevron left and a down chevron right.
 */
import { createIcon } from './createIcon';

export const Lift = createIcon('Lift', {
  lines:
    'M5.5 3h13a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2ZM12 3v18M6 13l1.75-1.75L9.5 13M14.5 11.25L16.25 13L18 11.25',
});
