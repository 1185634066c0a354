/*
 * Shows an envelope rising from a tray; its sides stop at y 12, the tray's rim.
 */
import { createIcon } from './createIcon';

export const DrawerEnvelope = createIcon('DrawerEnvelope', {
  lines:
    'M6 12V5a1.5 1.5 0 0 1 1.5-1.5h9A1.5 1.5 0 0 1 18 5v7M6.25 5.25L12 9.25l5.75-4M3 12h5l1.5 2.75h5L16 12h5v7a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 19Z',
});
