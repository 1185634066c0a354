/*
 * Centres an 8-unit plus at (12, 12) on a rounded square.
 */
import { createIcon } from './createIcon';

export const PlusSquare = createIcon('PlusSquare', {
  areas: 'M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-12a3 3 0 0 1 3-3Z',
  lines: 'M12 8v8M8 12h8',
});
