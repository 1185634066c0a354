/*
 * Bends a pipe from a left flange down to a bottom one, with an outer radius of 7.25 and an inner
 * radius of 2.
 */
import { createIcon } from './createIcon';

export const ConstructionPipe = createIcon('ConstructionPipe', {
  lines:
    'M3.25 4.5h1.5a0.75 0.75 0 0 1 0.75 0.75v8a0.75 0.75 0 0 1-0.75 0.75h-1.5a0.75 0.75 0 0 1-0.75-0.75v-8a0.75 0.75 0 0 1 0.75-0.75ZM5.5 6.25H11A7.25 7.25 0 0 1 18.25 13.5v5M5.5 12.25h4.75a2 2 0 0 1 2 2v4.25M11.25 18.5h8a0.75 0.75 0 0 1 0.75 0.75v1.5a0.75 0.75 0 0 1-0.75 0.75h-8a0.75 0.75 0 0 1-0.75-0.75v-1.5a0.75 0.75 0 0 1 0.75-0.75Z',
});
