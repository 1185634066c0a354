/*
 * Leaves the tag's outline open along the lower right, where a slanted pencil is drawn.
 */
import { createIcon } from './createIcon';

export const TagsEdit = createIcon('TagsEdit', {
  lines:
    'M10 19L3.9 12.9a1.5 1.5 0 0 1-0.4-1V5A1.5 1.5 0 0 1 5 3.5h6.9a1.5 1.5 0 0 1 1 0.4L18 9M13 20.75l0.6-3L18.9 12.4a1.4 1.4 0 0 1 2 2L15.6 19.8Z',
  solid: 'M7.25 6.15a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2Z',
});
