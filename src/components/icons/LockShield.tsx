/*
 * Centres a keyhole, circle plus stem, in a shield symmetric about x 12.
 */
import { createIcon } from './createIcon';

export const LockShield = createIcon('LockShield', {
  areas: 'M12 2.75l8 2.75v6c0 4.75-3.25 7.75-8 9.75c-4.75-2-8-5-8-9.75v-6Z',
  lines: 'M12 8.5a1.75 1.75 0 1 0 0 3.5a1.75 1.75 0 0 0 0-3.5ZM12 12v3.5',
});
