/*
 * Flips the Like shape vertically: each absolute y is 24 minus its counterpart, so 9 becomes 15.
 */
import { createIcon } from './createIcon';

export const Dislike = createIcon('Dislike', {
  areas: 'M7.5 13.5l3.75 7.25A2.5 2.5 0 0 0 13.75 18.25V15h4.7a2 2 0 0 0 2-2.3l-1.1-7a2 2 0 0 0-2-1.7H7.5Z',
  lines: 'M7.5 13.5v-9.5H4A1 1 0 0 0 3 5v7.5a1 1 0 0 0 1 1Z',
});
