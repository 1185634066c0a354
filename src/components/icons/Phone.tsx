/*
 * Traces a handset as one closed area, curved on both long sides.
 */
import { createIcon } from './createIcon';

export const Phone = createIcon('Phone', {
  areas:
    'M5 3.5h3.2l1.8 4.5l-2.3 1.7a12 12 0 0 0 6.6 6.6L16 14l4.5 1.8V19a1.5 1.5 0 0 1-1.6 1.5A16.5 16.5 0 0 1 3.5 5.1A1.5 1.5 0 0 1 5 3.5Z',
});
