/*
 * Repeats FolderEmpty's area outline, with a 4.5-unit cross centred on x 12 instead of the crease.
 */
import { createIcon } from './createIcon';

export const FolderRemove = createIcon('FolderRemove', {
  areas:
    'M3 18.5V6a1.5 1.5 0 0 1 1.5-1.5h4.6L11.5 7h8A1.5 1.5 0 0 1 21 8.5v10a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18.5Z',
  lines: 'M9.75 11.25l4.5 4.5m0-4.5l-4.5 4.5',
});
