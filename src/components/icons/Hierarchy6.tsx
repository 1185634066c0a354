/*
 * Links one top box to two lower ones: a stem drops to y 12, where a rounded bracket spreads to
 * both.
 */
import { createIcon } from './createIcon';

export const Hierarchy6 = createIcon('Hierarchy6', {
  lines:
    'M9.5 3h5a1 1 0 0 1 1 1v3.5a1 1 0 0 1-1 1h-5a1 1 0 0 1-1-1v-3.5a1 1 0 0 1 1-1ZM3.5 15.5h4.5a1 1 0 0 1 1 1v3.5a1 1 0 0 1-1 1h-4.5a1 1 0 0 1-1-1v-3.5a1 1 0 0 1 1-1ZM16 15.5h4.5a1 1 0 0 1 1 1v3.5a1 1 0 0 1-1 1h-4.5a1 1 0 0 1-1-1v-3.5a1 1 0 0 1 1-1ZM12 8.5V12M5.75 15.5V13a1 1 0 0 1 1-1h10.5a1 1 0 0 1 1 1v2.5',
});
