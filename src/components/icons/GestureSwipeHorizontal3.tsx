/*
 * Points a raised finger up between two outward arrows at y 4.75, leaving the wrist open.
 */
import { createIcon } from './createIcon';

export const GestureSwipeHorizontal3 = createIcon('GestureSwipeHorizontal3', {
  lines:
    'M8.5 4.75H3M5 2.75l-2 2l2 2M15.5 4.75H21M19 2.75l2 2l-2 2M9.5 21.25L6.75 17a1.45 1.45 0 0 1 2.35-1.7l1.15 1.3V8.25a1.5 1.5 0 0 1 3 0v4.5l3.3 0.8a2 2 0 0 1 1.5 2.25l-0.8 5.45',
});
