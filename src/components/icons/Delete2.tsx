/*
 * Winds the cross clockwise inside a counter-clockwise disc, so it is a hole under either SVG fill
 * rule.
 */
import { createIcon } from './createIcon';

export const Delete2 = createIcon('Delete2', {
  solid:
    'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20ZM14.12 8.46A1 1 0 0 1 15.54 9.88L13.41 12L15.54 14.12A1 1 0 0 1 14.12 15.54L12 13.41L9.88 15.54A1 1 0 0 1 8.46 14.12L10.59 12L8.46 9.88A1 1 0 0 1 9.88 8.46L12 10.59Z',
});
