/*
 * Crosses the book's left edge with three binding strokes, beside three text lines.
 */
import { createIcon } from './createIcon';

export const NotesBookTextAlternate = createIcon('NotesBookTextAlternate', {
  lines:
    'M7 3h11a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2ZM3 7.5h4M3 12h4M3 16.5h4M10.5 8h6M10.5 12h6M10.5 16h3.5',
});
