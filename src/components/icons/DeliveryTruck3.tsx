/*
 * Breaks the truck's underside at y 17.25 around two radius 2 wheels at x 7 and 17.5.
 */
import { createIcon } from './createIcon';

export const DeliveryTruck3 = createIcon('DeliveryTruck3', {
  lines:
    'M5 17.25H4A1.5 1.5 0 0 1 2.5 15.75V7A1.5 1.5 0 0 1 4 5.5h8.5A1.5 1.5 0 0 1 14 7v10.25M9 17.25h6.5M14 9.5h3.75l3.75 4.25v3.5h-2M7 15.5a2 2 0 1 0 0 4a2 2 0 0 0 0-4ZM17.5 15.5a2 2 0 1 0 0 4a2 2 0 0 0 0-4Z',
});
