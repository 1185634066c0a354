/*
 * Adds one crease at y 10.5 across a tabbed folder area.
 */
import { createIcon } from './createIcon';

export const FolderEmpty = createIcon('FolderEmpty', {
  areas:
    'M3 18.5V6a1.5 1.5 0 0 1 1.5-1.5h4.6L11.5 7h8A1.5 1.5 0 0 1 21 8.5v10a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18.5Z',
  lines: 'M3 10.5h18',
});
