import { createIcon } from './createIcon';

export const TaskListRemove = createIcon('TaskListRemove', {
  lines:
    'M18.5 11V5A1.5 1.5 0 0 0 17 3.5H5.5A1.5 1.5 0 0 0 4 5v14a1.5 1.5 0 0 0 1.5 1.5H11M7.5 8h7.5M7.5 12h4.5M7.5 16H10M14 17.75h6.5',
});
