/*
 * Implies a second page behind the first by drawing only its top and right edges.
 */
import { createIcon } from './createIcon';

export const TaskListMultiple = createIcon('TaskListMultiple', {
  lines:
    'M4.5 7h10a1.5 1.5 0 0 1 1.5 1.5v11a1.5 1.5 0 0 1-1.5 1.5h-10a1.5 1.5 0 0 1-1.5-1.5v-11a1.5 1.5 0 0 1 1.5-1.5ZM7.5 3.5H19A2 2 0 0 1 21 5.5v11M6.5 11.5h6M6.5 14.5h6M6.5 17.5h3.5',
});
