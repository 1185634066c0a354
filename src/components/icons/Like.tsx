/*
 * Shares the edge at x 7.5 between the hand area and the cuff lines.
 */
import { createIcon } from './createIcon';

export const Like = createIcon('Like', {
  areas: 'M7.5 10.5l3.75-7.25A2.5 2.5 0 0 1 13.75 5.75V9h4.7a2 2 0 0 1 2 2.3l-1.1 7a2 2 0 0 1-2 1.7H7.5Z',
  lines: 'M7.5 10.5v9.5H4A1 1 0 0 1 3 19v-7.5a1 1 0 0 1 1-1Z',
});
