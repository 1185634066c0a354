/*
 * Mirrors the face about x 12, with solid eyes 2.75 either side, an antenna above and a short ear
 * stroke at each edge.
 */
import { createIcon } from './createIcon';

export const RobotHead1 = createIcon('RobotHead1', {
  lines:
    'M7.5 8h9a2.5 2.5 0 0 1 2.5 2.5v7a2.5 2.5 0 0 1-2.5 2.5h-9a2.5 2.5 0 0 1-2.5-2.5v-7a2.5 2.5 0 0 1 2.5-2.5ZM12 2.75a1.25 1.25 0 1 0 0 2.5a1.25 1.25 0 0 0 0-2.5ZM12 5.25V8M9.5 16.5h5M2.5 12.5v3M21.5 12.5v3',
  solid:
    'M9.25 11.55a1.2 1.2 0 1 0 0 2.4a1.2 1.2 0 0 0 0-2.4ZM14.75 11.55a1.2 1.2 0 1 0 0 2.4a1.2 1.2 0 0 0 0-2.4Z',
});
