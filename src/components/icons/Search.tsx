/*
 * Starts the handle just outside the radius 7 lens area.
 */
import { createIcon } from './createIcon';

export const Search = createIcon('Search', {
  areas: 'M10.5 3.5a7 7 0 1 0 0 14 7 7 0 0 0 0-14Z',
  lines: 'M15.5 15.5l5 5',
});
