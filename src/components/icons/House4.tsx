/*
 * Lays a doorway and an overhanging roof line over the house area.
 */
import { createIcon } from './createIcon';

export const House4 = createIcon('House4', {
  areas: 'M5 9.25V20.5h14V9.25L12 3.4Z',
  lines: 'M2.75 11L12 3.25L21.25 11M9.5 20.5V14.5h5v6',
});
