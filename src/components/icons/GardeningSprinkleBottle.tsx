/*
 * Draws a spray bottle facing right, with three radius 1 droplets set in a triangle past the
 * nozzle.
 */
import { createIcon } from './createIcon';

export const GardeningSprinkleBottle = createIcon('GardeningSprinkleBottle', {
  lines:
    'M7 11.5h4.5a2 2 0 0 1 2 2v5.5a2 2 0 0 1-2 2h-4.5a2 2 0 0 1-2-2v-5.5a2 2 0 0 1 2-2ZM7.25 11.5V8h4v3.5M5 3.5h8.5V6H11.25v2h-4ZM5 3.5v3',
  solid:
    'M17 3.75a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM20.25 2a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM20.25 5.5a1 1 0 1 0 0 2a1 1 0 0 0 0-2Z',
});
