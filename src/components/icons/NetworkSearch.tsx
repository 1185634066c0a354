/*
 * Opens the globe's outline and grid at the lower right, where the magnifier sits.
 */
import { createIcon } from './createIcon';

export const NetworkSearch = createIcon('NetworkSearch', {
  lines:
    'M20.9 11A9 9 0 1 0 11 20.9M3.5 9h16.5M3.5 15h7.5M12 3C9.75 5.25 8.5 8.5 8.5 12s1 6.25 2.5 8.5M12 3c1.75 1.75 2.9 4 3.35 6.5M16.25 13a3.25 3.25 0 1 0 0 6.5a3.25 3.25 0 0 0 0-6.5ZM18.75 18.75l2.5 2.5',
});
