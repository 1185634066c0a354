/*
 * Stops the page outline short at the lower right, leaving room for the pencil.
 */
import { createIcon } from './createIcon';

export const ContentPaperEdit = createIcon('ContentPaperEdit', {
  lines:
    'M18 10.5V5a1.5 1.5 0 0 0-1.5-1.5h-11A1.5 1.5 0 0 0 4 5v14a1.5 1.5 0 0 0 1.5 1.5H10M7.5 8h7M7.5 12h4M13 20.75l0.7-2.9l5.1-5.1a1.56 1.56 0 0 1 2.2 2.2l-5.1 5.1Z',
});
