/*
 * Runs a pulse-like trace across a rounded square, starting and ending at y 12.5.
 */
import { createIcon } from './createIcon';

export const GraphStatsSquare = createIcon('GraphStatsSquare', {
  lines:
    'M5.5 3h13a2.5 2.5 0 0 1 2.5 2.5v13a2.5 2.5 0 0 1-2.5 2.5h-13a2.5 2.5 0 0 1-2.5-2.5v-13a2.5 2.5 0 0 1 2.5-2.5ZM6 12.5h3l1.75-4.75l2.75 8.5l1.5-3.75h3',
});
