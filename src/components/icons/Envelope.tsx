/*
 * Draws the flap as an open V over a rounded body area.
 */
import { createIcon } from './createIcon';

export const Envelope = createIcon('Envelope', {
  areas: 'M5 5h14a2 2 0 0 1 2 2v10.5a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-10.5a2 2 0 0 1 2-2Z',
  lines: 'M3.75 7l8.25 6.25L20.25 7',
});
