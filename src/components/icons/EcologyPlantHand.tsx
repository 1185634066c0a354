/*
 * Holds a two-leaved sprout above an open palm, with both leaves meeting the stem at x 11.5.
 */
import { createIcon } from './createIcon';

export const EcologyPlantHand = createIcon('EcologyPlantHand', {
  lines:
    'M2.5 15.5h2.3l3.2-1.7h4.2a1.6 1.6 0 0 1 0 3.2H9.5M13.5 16.6l5.3-2.4a1.6 1.6 0 0 1 1.5 2.8L14.5 20.5H7.8L5 19.7H2.5M11.5 11V7M11.5 8.75C8.25 8.75 6.5 7.25 6.5 4c3.25 0 5 1.5 5 4.75ZM11.5 7.25c0-2.75 1.5-4.75 5-4.75c0 3.25-1.75 4.75-5 4.75',
});
