/*
 * Tilts a banded mixer drum over the chassis, whose line at y 17.25 is broken around both wheels.
 */
import { createIcon } from './createIcon';

export const HeavyEquipmentMortarTruck1 = createIcon('HeavyEquipmentMortarTruck1', {
  lines:
    'M3 8.25l7.5-3.75L14.5 8v6H5ZM14.5 9.5h3.25L21 13v4.25h-1.75M4.75 17.25H3V14h11.5M9 17.25h6M7.25 6.25L9 14M11.5 5.5l0.5 8.5M7 15.75a2 2 0 1 0 0 4a2 2 0 0 0 0-4ZM17.25 15.75a2 2 0 1 0 0 4a2 2 0 0 0 0-4Z',
});
