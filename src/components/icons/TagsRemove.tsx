/*
 * Leaves the tag's lower-right side open for a 6-unit cross centred at (17.25, 17.25).
 */
import { createIcon } from './createIcon';

export const TagsRemove = createIcon('TagsRemove', {
  lines:
    'M10.5 19.5L3.9 12.9a1.5 1.5 0 0 1-0.4-1V5A1.5 1.5 0 0 1 5 3.5h6.9a1.5 1.5 0 0 1 1 0.4L18.5 9.5M14.25 14.25l6 6M20.25 14.25l-6 6',
  solid: 'M7.25 6.15a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2Z',
});
