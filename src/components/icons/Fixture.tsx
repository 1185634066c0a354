/*
 * Hangs a half-round lamp shade from a cord, with three rays below its bulb.
 */
import { createIcon } from './createIcon';

export const Fixture = createIcon('Fixture', {
  lines:
    'M12 2.5v5M12 7.5a7.5 7.5 0 0 1 7.5 7.5h-15A7.5 7.5 0 0 1 12 7.5ZM9.5 15a2.5 2.5 0 0 0 5 0M12 20.25v1.25M7.25 18.75l-1 1.25M16.75 18.75l1 1.25',
});
