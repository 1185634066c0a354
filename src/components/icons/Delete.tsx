/*
 * Crosses two diagonals between 5 and 19, passing no stroke width.
 */
import { createIcon } from './createIcon';

export const Delete = createIcon('Delete', { lines: 'M5 5l14 14M19 5L5 19' });
