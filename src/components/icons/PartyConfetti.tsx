/*
 * Opens a cone toward the upper right, throwing two curled streamer lines and three radius 1.1
 * solid dots from it.
 */
import { createIcon } from './createIcon';

export const PartyConfetti = createIcon('PartyConfetti', {
  areas: 'M3.5 20.5L8.25 8.25l7.5 7.5Z',
  lines: 'M12.75 9c-0.25-2.5 0.75-4.25 3.25-5M15.25 11.5c1.75-1.75 3.5-1.75 5.5-0.75',
  solid:
    'M10 3.15a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2ZM20 4.65a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2ZM19.5 14.4a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2Z',
});
