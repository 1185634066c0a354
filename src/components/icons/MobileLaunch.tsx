/*
 * Points an arrow upward inside a phone body, above a short home stroke.
 */
import { createIcon } from './createIcon';

export const MobileLaunch = createIcon('MobileLaunch', {
  areas:
    'M8 2.5h8A2.5 2.5 0 0 1 18.5 5v14a2.5 2.5 0 0 1-2.5 2.5H8A2.5 2.5 0 0 1 5.5 19V5A2.5 2.5 0 0 1 8 2.5Z',
  lines: 'M12 15.5V7.5M8.75 10.75L12 7.5l3.25 3.25M10.5 18.5h3',
});
