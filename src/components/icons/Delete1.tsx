/*
 * Sets a small line cross inside a radius 9 circle area.
 */
import { createIcon } from './createIcon';

export const Delete1 = createIcon('Delete1', {
  areas: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18Z',
  lines: 'M9 9l6 6M15 9l-6 6',
});
