/*
 * Puts a capsule-shaped body with four short legs inside a monitor frame whose stand reaches y
 * 20.5.
 */
import { createIcon } from './createIcon';

export const ComputerBugSearch = createIcon('ComputerBugSearch', {
  lines:
    'M4.5 3.5h15a2 2 0 0 1 2 2v9.5a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2v-9.5a2 2 0 0 1 2-2ZM12 17v3.5M8.5 20.5h7M12 6.75a2.25 2.25 0 0 1 2.25 2.25v2a2.25 2.25 0 0 1-4.5 0V9A2.25 2.25 0 0 1 12 6.75ZM9.5 8.5L7.75 7.5M14.5 8.5l1.75-1M9.5 11.5l-1.75 1M14.5 11.5l1.75 1',
});
