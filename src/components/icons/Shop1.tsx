/*
 * Scallops the awning area with four arcs, each 4.5 wide, spanning x 3 to 21.
 */
import { createIcon } from './createIcon';

export const Shop1 = createIcon('Shop1', {
  areas:
    'M3 8.5l2-5h14l2 5a2.25 2.25 0 0 1-4.5 0a2.25 2.25 0 0 1-4.5 0a2.25 2.25 0 0 1-4.5 0A2.25 2.25 0 0 1 3 8.5Z',
  lines: 'M4.5 11.5v7.5A1.5 1.5 0 0 0 6 20.5h12a1.5 1.5 0 0 0 1.5-1.5v-7.5M9.5 20.5V15.5h5v5',
});
