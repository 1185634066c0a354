/*
 * Sets a radius 1.9 lamp on the front of a helmet dome, above a rounded brim.
 */
import { createIcon } from './createIcon';

export const SafetyHelmetMine1 = createIcon('SafetyHelmetMine1', {
  lines:
    'M4.5 15.5v-1a7.5 7.5 0 0 1 15 0v1M4 15.5h16a1.5 1.5 0 0 1 1.5 1.5v0.5a1.5 1.5 0 0 1-1.5 1.5h-16a1.5 1.5 0 0 1-1.5-1.5v-0.5a1.5 1.5 0 0 1 1.5-1.5ZM12 9.35a1.9 1.9 0 1 0 0 3.8a1.9 1.9 0 0 0 0-3.8ZM10 7.25V5h4v2.25',
});
