/*
 * Mounts a tilted camera on an arm that reaches a wall plate at x 3.5.
 */
import { createIcon } from './createIcon';

export const SurveillanceCctv1 = createIcon('SurveillanceCctv1', {
  lines:
    'M3.25 8.5L15.5 4l3 7.75L6.25 16.25ZM18.25 8.75L21 9.75l-1 2.5M10.5 14.75V18a1.5 1.5 0 0 1-1.5 1.5H3.5M3.5 17v5',
});
