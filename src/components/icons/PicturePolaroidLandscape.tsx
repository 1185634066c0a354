/*
 * Puts the picture's lower edge at y 16.5, leaving a deeper border below the two peaks and solid
 * sun.
 */
import { createIcon } from './createIcon';

export const PicturePolaroidLandscape = createIcon('PicturePolaroidLandscape', {
  lines:
    'M4.5 3.5h15a1.5 1.5 0 0 1 1.5 1.5v14a1.5 1.5 0 0 1-1.5 1.5h-15a1.5 1.5 0 0 1-1.5-1.5v-14a1.5 1.5 0 0 1 1.5-1.5ZM3 16.5h18M6.5 16.5l3.5-5l2.75 3.5L14.5 13l2.75 3.5',
  solid: 'M16 6.7a1.3 1.3 0 1 0 0 2.6a1.3 1.3 0 0 0 0-2.6Z',
});
