/*
 * Combines a solid dome and base, separated by a gap from y 15.5 to 17, under three rays.
 */
import { createIcon } from './createIcon';

export const PoliceRotatingLight = createIcon('PoliceRotatingLight', {
  lines: 'M12 1.75v2M4.25 4.5l1.5 1.5M19.75 4.5l-1.5 1.5',
  solid:
    'M6 15.5V12.5a6 6 0 0 1 12 0v3ZM5.25 17h13.5a1.25 1.25 0 0 1 1.25 1.25v2a1.25 1.25 0 0 1-1.25 1.25h-13.5a1.25 1.25 0 0 1-1.25-1.25v-2a1.25 1.25 0 0 1 1.25-1.25Z',
});
