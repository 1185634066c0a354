/*
 * Suggests stacked pictures with two strokes above the front frame, the upper one shorter than the
 * lower.
 */
import { createIcon } from './createIcon';

export const PictureStackLandscape = createIcon('PictureStackLandscape', {
  lines:
    'M5 8h14a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-8.5a2 2 0 0 1 2-2ZM5.5 5.25h13M8 2.75h8M6 17.5l4-4.5l3 3l2-2l3 3.5',
  solid: 'M16 10.4a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2Z',
});
