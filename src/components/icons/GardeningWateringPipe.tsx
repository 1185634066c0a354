/*
 * Winds an S-shaped hose up to a flared nozzle, with three radius 1 drops to its right.
 */
import { createIcon } from './createIcon';

export const GardeningWateringPipe = createIcon('GardeningWateringPipe', {
  lines:
    'M2.75 20.25h9a3.75 3.75 0 0 0 0-7.5h-3.5a3.75 3.75 0 0 1 0-7.5h3.25M11.5 3.75h2L17 2.5v5.5l-3.5-1.25h-2Z',
  solid:
    'M20 1.75a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM21.75 4.4a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM20 7a1 1 0 1 0 0 2a1 1 0 0 0 0-2Z',
});
