import { createIcon } from './createIcon';

export const TaskListQuestion = createIcon('TaskListQuestion', {
  lines:
    'M18.5 11V5A1.5 1.5 0 0 0 17 3.5H5.5A1.5 1.5 0 0 0 4 5v14a1.5 1.5 0 0 0 1.5 1.5H11M7.5 8h7.5M7.5 12h4.5M7.5 16H10M15.21 14.81A2.04 2.04 0 1 1 18.18 16.62C17.59 16.93 17.25 17.27 17.25 17.95',
  solid: 'M17.25 19.73a1 1 0 1 0 0 2a1 1 0 0 0 0-2Z',
});
