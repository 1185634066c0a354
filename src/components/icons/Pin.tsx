/*
 * Winds pin and inner circle the same way, so the hole needs even-odd filling.
 */
import { createIcon } from './createIcon';

export const Pin = createIcon('Pin', {
  solid:
    'M12 2a7.5 7.5 0 0 0-7.5 7.5c0 5 4.25 9 7.5 12.5c3.25-3.5 7.5-7.5 7.5-12.5A7.5 7.5 0 0 0 12 2ZM12 6.75a2.75 2.75 0 1 0 0 5.5a2.75 2.75 0 0 0 0-5.5Z',
});
