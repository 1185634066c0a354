/*
 * Opens the page outline at the lower right, where a cross sits.
 */
import { createIcon } from './createIcon';

export const TaskListDelete = createIcon('TaskListDelete', {
  lines:
    'M18.5 11V5A1.5 1.5 0 0 0 17 3.5H5.5A1.5 1.5 0 0 0 4 5v14a1.5 1.5 0 0 0 1.5 1.5H11M7.5 8h7.5M7.5 12h4.5M7.5 16H10M14.75 15.25l5 5m0-5l-5 5',
});
