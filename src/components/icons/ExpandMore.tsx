/*
 * Builds a downward chevron as a closed outline with radius 1 rounded ends.
 */
import { createIcon } from './createIcon';

export const ExpandMore = createIcon('ExpandMore', {
  solid:
    'M6.04 10.21L11.29 15.46A1 1 0 0 0 12.71 15.46L17.96 10.21A1 1 0 0 0 16.54 8.79L12 13.34L7.46 8.79A1 1 0 0 0 6.04 10.21Z',
});
