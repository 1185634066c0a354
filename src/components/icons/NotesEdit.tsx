/*
 * Shortens the text strokes from 7.5 to 2.5 units towards the pencil, where the page outline is
 * open.
 */
import { createIcon } from './createIcon';

export const NotesEdit = createIcon('NotesEdit', {
  lines:
    'M18.5 9.5V5A1.5 1.5 0 0 0 17 3.5H5.5A1.5 1.5 0 0 0 4 5v14a1.5 1.5 0 0 0 1.5 1.5H10M7.5 8h7.5M7.5 12h5M7.5 16h2.5M13 20.75l0.7-2.9l5.1-5.1a1.56 1.56 0 0 1 2.2 2.2l-5.1 5.1Z',
});
