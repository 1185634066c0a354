/*
 * Divides a monitor screen into six cells with two vertical strokes and one horizontal.
 */
import { createIcon } from './createIcon';

export const GridMonitor = createIcon('GridMonitor', {
  lines:
    'M4.5 3.5h15a2 2 0 0 1 2 2v9.5a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2v-9.5a2 2 0 0 1 2-2ZM8.8 3.5V17M15.2 3.5V17M2.5 10.25h19M12 17v3.5M8 20.5h8',
});
