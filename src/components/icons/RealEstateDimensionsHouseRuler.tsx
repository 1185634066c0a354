/*
 * Adds a width ruler below the house and a height ruler to its right.
 */
import { createIcon } from './createIcon';

export const RealEstateDimensionsHouseRuler = createIcon('RealEstateDimensionsHouseRuler', {
  lines:
    'M2.75 9.5L9.5 3.5l6.75 6M4.75 7.75v8.25h9.5V7.75M3 20.25h13M3 18.75v3M16 18.75v3M20.25 4v12M18.75 4h3M18.75 16h3',
});
