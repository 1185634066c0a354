/*
 * Marks a tag with an exclamation split between layers: its bar is a line, its dot and the tag's
 * hole are solid.
 */
import { createIcon } from './createIcon';

export const TagsAlert = createIcon('TagsAlert', {
  lines:
    'M3.5 5A1.5 1.5 0 0 1 5 3.5h6.9a1.5 1.5 0 0 1 1 0.4l7.2 7.2a1.5 1.5 0 0 1 0 2.1l-6.9 6.9a1.5 1.5 0 0 1-2.1 0L3.9 12.9a1.5 1.5 0 0 1-0.4-1ZM12.25 9v3.5',
  solid:
    'M7.25 6.15a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2ZM12.25 14.2a1.05 1.05 0 1 0 0 2.1a1.05 1.05 0 0 0 0-2.1Z',
});
