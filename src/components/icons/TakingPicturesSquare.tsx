/*
 * Frames a small camera with four rounded corner brackets, leaving a gap of 9 units between them
 * on every side.
 */
import { createIcon } from './createIcon';

export const TakingPicturesSquare = createIcon('TakingPicturesSquare', {
  lines:
    'M3 7.5V5.5A2.5 2.5 0 0 1 5.5 3h2M16.5 3h2A2.5 2.5 0 0 1 21 5.5v2M21 16.5v2a2.5 2.5 0 0 1-2.5 2.5h-2M7.5 21h-2A2.5 2.5 0 0 1 3 18.5v-2M7.5 9h2l1-1.5h3L14.5 9h2a1 1 0 0 1 1 1v5.5a1 1 0 0 1-1 1h-9a1 1 0 0 1-1-1V10a1 1 0 0 1 1-1ZM12 10.9a1.6 1.6 0 1 0 0 3.2a1.6 1.6 0 0 0 0-3.2Z',
});
