/*
 * Draws a roofed house whose lower walls carry staggered brick joints.
 */
import { createIcon } from './createIcon';

export const ConstructionHouse = createIcon('ConstructionHouse', {
  lines: 'M2.75 11L12 3.25L21.25 11M5 9.25V20.5h14V9.25M5 16.5h14M12 16.5v4M9 12.5v4M15 12.5v4M5 12.5h14',
});
