/*
 * Pairs a closed speech bubble with a second, lower one left open where the first overlaps it.
 */
import { createIcon } from './createIcon';

export const ConversationChat1 = createIcon('ConversationChat1', {
  lines:
    'M4.5 3.5H14A1.5 1.5 0 0 1 15.5 5v5.5A1.5 1.5 0 0 1 14 12H8.5L5 15v-3h-0.5A1.5 1.5 0 0 1 3 10.5V5A1.5 1.5 0 0 1 4.5 3.5ZM18.75 8.5h0.75A1.5 1.5 0 0 1 21 10v6a1.5 1.5 0 0 1-1.5 1.5H19v3l-3.5-3h-5A1.5 1.5 0 0 1 9 16v-0.75',
});
