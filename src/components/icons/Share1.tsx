/*
 * Opens the box's top edge for an upward arrow through the gap.
 */
import { createIcon } from './createIcon';

export const Share1 = createIcon('Share1', {
  lines:
    'M12 15V3M8 7l4-4l4 4M7.5 10.5H6A1.5 1.5 0 0 0 4.5 12v7.5A1.5 1.5 0 0 0 6 21h12a1.5 1.5 0 0 0 1.5-1.5V12a1.5 1.5 0 0 0-1.5-1.5h-1.5',
});
