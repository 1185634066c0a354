/*
 * Circles two arrows at the upper right of a handset, each a radius 4 arc with its own
 * corner-shaped head.
 */
import { createIcon } from './createIcon';

export const PhoneActionsRefresh = createIcon('PhoneActionsRefresh', {
  lines:
    'M4.1 6.47h2.62l1.48 3.69l-1.89 1.39a9.84 9.84 0 0 0 5.41 5.41L13.12 15.08l3.69 1.48V19.18a1.23 1.23 0 0 1-1.31 1.23A13.53 13.53 0 0 1 2.87 7.78A1.23 1.23 0 0 1 4.1 6.47ZM13.25 6a4 4 0 0 1 7.25-1M20.75 2.5v2.75H18M20.75 8a4 4 0 0 1-7.25 1M13.25 11.5V8.75H16',
});
