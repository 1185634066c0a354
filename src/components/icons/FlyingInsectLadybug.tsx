/*
 * Divides a rounded body at x 12, adds head and antennae, and mirrors two spots on each side, 2.9
 * from that line.
 */
import { createIcon } from './createIcon';

export const FlyingInsectLadybug = createIcon('FlyingInsectLadybug', {
  lines:
    'M12 7.25a6.25 6.25 0 0 1 6.25 6.25v1a6.25 6.25 0 0 1-12.5 0v-1A6.25 6.25 0 0 1 12 7.25ZM12 7.25v13.5M8.9 8a3.1 3.1 0 0 1 6.2 0M10 5L8.5 3M14 5l1.5-2',
  solid:
    'M9.1 11.5a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM14.9 11.5a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM9.1 15.5a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM14.9 15.5a1 1 0 1 0 0 2a1 1 0 0 0 0-2Z',
});
