/*
 * Lays two staggered tile courses on a roof, with chimney and walls.
 */
import { createIcon } from './createIcon';

export const MaterialTileRoof = createIcon('MaterialTileRoof', {
  lines:
    'M6.75 5.75h10.5L21.5 14.5h-19ZM4.65 10.1h14.7M12 5.75v4.35M8.6 10.1L7.75 14.5M15.4 10.1l0.85 4.4M5 14.5v6h14v-6M14.25 5.75V3h2.5v2.75',
});
