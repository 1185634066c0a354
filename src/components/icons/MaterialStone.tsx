/*
 * Stacks two slabs under a shared diamond top, joined by a vertical edge.
 */
import { createIcon } from './createIcon';

export const MaterialStone = createIcon('MaterialStone', {
  lines: 'M12 3.5l9 4.5l-9 4.5L3 8ZM3 8v3.75l9 4.5l9-4.5V8M3 11.75v3.75l9 4.5l9-4.5v-3.75M12 12.5V20',
});
