/*
 * Crosses two diagonals between 6 and 18, setting stroke width 2 explicitly.
 */
import { createIcon } from './createIcon';

export const Close = createIcon('Close', { lines: 'M6 6l12 12M18 6L6 18', strokeWidth: 2 });
