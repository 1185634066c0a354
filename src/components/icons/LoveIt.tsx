/*
 * Closes a heart from two mirrored halves meeting at x 12.
 */
import { createIcon } from './createIcon';

export const LoveIt = createIcon('LoveIt', {
  areas:
    'M12 20.75C6.5 17 2.5 13.5 2.5 9a5.25 5.25 0 0 1 9.5-3.05A5.25 5.25 0 0 1 21.5 9c0 4.5-4 8-9.5 11.75Z',
});
