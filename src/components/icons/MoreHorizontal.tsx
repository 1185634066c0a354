/*
 * Spaces three radius 2 dots 6 units apart along y 12.
 */
import { createIcon } from './createIcon';

export const MoreHorizontal = createIcon('MoreHorizontal', {
  solid:
    'M6 10a2 2 0 1 0 0 4a2 2 0 0 0 0-4ZM12 10a2 2 0 1 0 0 4a2 2 0 0 0 0-4ZM18 10a2 2 0 1 0 0 4a2 2 0 0 0 0-4Z',
});
