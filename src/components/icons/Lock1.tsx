/*
 * Ends the shackle at y 10.5, the top edge of the body area.
 */
import { createIcon } from './createIcon';

export const Lock1 = createIcon('Lock1', {
  areas: 'M6.5 10.5h11a2 2 0 0 1 2 2v6.5a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2v-6.5a2 2 0 0 1 2-2Z',
  lines: 'M8 10.5V7a4 4 0 0 1 8 0v3.5M12 14.5v2.5',
});
