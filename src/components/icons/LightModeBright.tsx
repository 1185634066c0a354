/*
 * Surrounds a radius 4.25 disc with eight rays, four on the axes and four on the diagonals.
 */
import { createIcon } from './createIcon';

export const LightModeBright = createIcon('LightModeBright', {
  areas: 'M12 7.75a4.25 4.25 0 1 0 0 8.5a4.25 4.25 0 0 0 0-8.5Z',
  lines:
    'M12 2.25v2.5M12 19.25v2.5M2.25 12h2.5M19.25 12h2.5M5.1 5.1l1.75 1.75M17.15 17.15l1.75 1.75M18.9 5.1l-1.75 1.75M6.85 17.15L5.1 18.9',
});
