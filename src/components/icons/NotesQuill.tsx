/*
 * Curves a quill down to its tip, beside a written baseline stroke.
 */
import { createIcon } from './createIcon';

export const NotesQuill = createIcon('NotesQuill', {
  lines:
    'M20.5 3C13 3.5 8.5 8 7.5 15l-3 6M7.5 15c5.5 0.5 8.5-1.5 10-4.5h-3.25M20.5 3c0.25 2.75-0.75 5.25-3 7.5M12.5 21h8',
});
