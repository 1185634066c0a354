/*
 * Centres a radius 4.5 door at (12, 14) with a wave across it, below a panel holding two solid
 * dots.
 */
import { createIcon } from './createIcon';

export const LaundryMachine2 = createIcon('LaundryMachine2', {
  lines:
    'M6 2.5h12a2 2 0 0 1 2 2v15a2 2 0 0 1-2 2h-12a2 2 0 0 1-2-2v-15a2 2 0 0 1 2-2ZM12 9.5a4.5 4.5 0 1 0 0 9a4.5 4.5 0 0 0 0-9ZM4 7h16M7.7 14.25c1.45-1 2.85-1 4.3 0s2.85 1 4.3 0',
  solid:
    'M7.25 3.9a0.9 0.9 0 1 0 0 1.8a0.9 0.9 0 0 0 0-1.8ZM10.25 3.9a0.9 0.9 0 1 0 0 1.8a0.9 0.9 0 0 0 0-1.8Z',
});
