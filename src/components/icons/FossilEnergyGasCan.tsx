/*
 * Marks a can with a cross, adding a top handle and angled spout.
 */
import { createIcon } from './createIcon';

export const FossilEnergyGasCan = createIcon('FossilEnergyGasCan', {
  lines:
    'M5 9.5l4-4h8.5A1.5 1.5 0 0 1 19 7v12a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19ZM11.5 5.5V3h5v2.5M7 7.5L3.5 4M9.5 11l5 5.5M14.5 11l-5 5.5',
});
