/*
 * Attaches a notched flag area to a pole running down to y 21.5.
 */
import { createIcon } from './createIcon';

export const FlagPlain3 = createIcon('FlagPlain3', {
  areas: 'M5 4h13.75l-3 4.5l3 4.5H5Z',
  lines: 'M5 4v17.5',
});
