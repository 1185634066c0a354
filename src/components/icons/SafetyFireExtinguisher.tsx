/*
 * Bands a cylinder at y 13 and 16.5, with a lever on top and a hose curving down the left.
 */
import { createIcon } from './createIcon';

export const SafetyFireExtinguisher = createIcon('SafetyFireExtinguisher', {
  lines:
    'M10.5 8.5h2.5a2.5 2.5 0 0 1 2.5 2.5v7.5a2.5 2.5 0 0 1-2.5 2.5h-2.5a2.5 2.5 0 0 1-2.5-2.5v-7.5a2.5 2.5 0 0 1 2.5-2.5ZM11.75 8.5V5.25M9 5.25h5.5l3-2M9 5.25C6.25 5.25 5 7.5 5 11.5M8 13h7.5M8 16.5h7.5',
});
