/*
 * Winds the bar opposite to the disc, so it becomes a hole.
 */
import { createIcon } from './createIcon';

export const SubtractCircle = createIcon('SubtractCircle', {
  solid: 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20ZM8 13A1 1 0 0 1 8 11L16 11A1 1 0 0 1 16 13Z',
});
