/*
 * Keeps the folder outline in lines alongside the question mark's hook; only the mark's dot is
 * solid.
 */
import { createIcon } from './createIcon';

export const FolderQuestion = createIcon('FolderQuestion', {
  lines:
    'M3 18.5V6a1.5 1.5 0 0 1 1.5-1.5h4.6L11.5 7h8A1.5 1.5 0 0 1 21 8.5v10a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18.5ZM10.27 11.49A1.73 1.73 0 1 1 12.79 13.03C12.29 13.29 12 13.58 12 14.16',
  solid: 'M12 15.62a0.95 0.95 0 1 0 0 1.9a0.95 0.95 0 0 0 0-1.9Z',
});
