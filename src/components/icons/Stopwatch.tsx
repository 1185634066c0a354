/*
 * Joins both hands at the dial's centre, (12, 13.25), below the crown.
 */
import { createIcon } from './createIcon';

export const Stopwatch = createIcon('Stopwatch', {
  lines:
    'M12 5.5a7.75 7.75 0 1 0 0 15.5a7.75 7.75 0 0 0 0-15.5ZM12 5.5V2.75M9.5 2.75h5M12 9.25v4l2.5 1.5M18.25 5.25l1.5 1.5',
});
