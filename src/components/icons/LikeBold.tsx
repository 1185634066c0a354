/*
 * Keeps hand and cuff as separate closed shapes in one solid, with a gap between x 7 and 8.5.
 */
import { createIcon } from './createIcon';

export const LikeBold = createIcon('LikeBold', {
  solid:
    'M8.5 10.25l3.25-7A2.75 2.75 0 0 1 14.5 6v3h4a2.5 2.5 0 0 1 2.5 2.9l-1 6.5a2.5 2.5 0 0 1-2.5 2.1h-9ZM3.75 10.25h2a1.25 1.25 0 0 1 1.25 1.25v7.75a1.25 1.25 0 0 1-1.25 1.25h-2a1.25 1.25 0 0 1-1.25-1.25v-7.75a1.25 1.25 0 0 1 1.25-1.25Z',
});
