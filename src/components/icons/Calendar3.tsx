import { createIcon } from './createIcon';

export const Calendar3 = createIcon('Calendar3', {
  areas:
    'M5.5 5h13A2.5 2.5 0 0 1 21 7.5v10.5a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 18V7.5A2.5 2.5 0 0 1 5.5 5Z',
  lines: 'M3 10h18M8 3v4M16 3v4',
  solid:
    'M8 13a1 1 0 1 0 0 2 1 1 0 0 0 0-2ZM12 13a1 1 0 1 0 0 2 1 1 0 0 0 0-2ZM16 13a1 1 0 1 0 0 2 1 1 0 0 0 0-2ZM8 16.25a1 1 0 1 0 0 2 1 1 0 0 0 0-2ZM12 16.25a1 1 0 1 0 0 2 1 1 0 0 0 0-2Z',
});
