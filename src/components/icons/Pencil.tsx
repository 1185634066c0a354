/*
 * Separates the pencil's end from its shaft with one short stroke.
 */
import { createIcon } from './createIcon';

export const Pencil = createIcon('Pencil', {
  areas: 'M4 20l1-4.5L15.9 4.6a2.1 2.1 0 0 1 3 0l0.5 0.5a2.1 2.1 0 0 1 0 3L8.5 19Z',
  lines: 'M13.75 6.75l3.5 3.5',
});
