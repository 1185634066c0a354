/*
 * Tapers the bin below a wide rim at y 7.5, under a trapezoid lid.
 */
import { createIcon } from './createIcon';

export const GarbageBin = createIcon('GarbageBin', {
  lines:
    'M5.5 7.5l1.2 12.1A1.5 1.5 0 0 0 8.2 21h7.6a1.5 1.5 0 0 0 1.5-1.4L18.5 7.5M3.25 7.5h17.5M6.5 7.5L7.5 4h9l1 3.5M9.5 12h5',
});
