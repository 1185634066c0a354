/*
 * Draws a box in isometric style, its three faces meeting at (12, 12).
 */
import { createIcon } from './createIcon';

export const ShipmentBox = createIcon('ShipmentBox', {
  lines: 'M12 3l8.5 4.5v9L12 21l-8.5-4.5v-9ZM3.5 7.5L12 12l8.5-4.5M12 12v9M7.75 5.25l8.5 4.5',
});
