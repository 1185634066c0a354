/*
 * Sets a pointer at (10, 10) with five short strokes radiating around its tip.
 */
import { createIcon } from './createIcon';

export const CursorDoubleClick3 = createIcon('CursorDoubleClick3', {
  areas: 'M10 10l10.5 3.75l-4.5 2.25l-2.25 4.5Z',
  lines: 'M9 3.25v2.5M3.25 9h2.5M4.9 4.9l1.8 1.8M13.1 4.9l-1.6 1.6M4.9 13.1l1.6-1.6',
});
