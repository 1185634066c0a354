/*
 * Runs a handle down to the deck at y 14, with radius 2.25 wheels at x 7.75 and 18.25.
 */
import { createIcon } from './createIcon';

export const GardeningLawnMower = createIcon('GardeningLawnMower', {
  lines:
    'M2.5 4h2.25L8.5 14M6.5 14h12.25A2.25 2.25 0 0 1 21 16.25v1.5M10 18.75h6M12 14v-3.5h5V14M7.75 16.25a2.25 2.25 0 1 0 0 4.5a2.25 2.25 0 0 0 0-4.5ZM18.25 16.25a2.25 2.25 0 1 0 0 4.5a2.25 2.25 0 0 0 0-4.5Z',
});
