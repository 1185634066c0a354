/*
 * Frames a fork and a knife on a menu card, both ending at y 17.25.
 */
import { createIcon } from './createIcon';

export const RestaurantMenu = createIcon('RestaurantMenu', {
  lines:
    'M6 2.75h12a2 2 0 0 1 2 2v14.5a2 2 0 0 1-2 2h-12a2 2 0 0 1-2-2v-14.5a2 2 0 0 1 2-2ZM7.5 6.75V9a1.75 1.75 0 0 0 3.5 0V6.75M9.25 6.75v10.5M14.25 17.25V6.75c1.75 0.75 2.5 2.5 2.5 4.25v1.5h-2.5',
});
