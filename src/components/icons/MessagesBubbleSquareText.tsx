/*
 * Winds two text bars against the bubble's direction, leaving them as holes.
 */
import { createIcon } from './createIcon';

export const MessagesBubbleSquareText = createIcon('MessagesBubbleSquareText', {
  solid:
    'M5 3h14a3 3 0 0 1 3 3v9a3 3 0 0 1-3 3h-6l-5.5 4v-4H5a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3ZM7 7.5v1.75h10V7.5ZM7 12v1.75h6.5V12Z',
});
