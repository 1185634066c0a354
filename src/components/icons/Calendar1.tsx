import { createIcon } from './createIcon';

export const Calendar1 = createIcon('Calendar1', {
  lines:
    'M5.5 5h13a2.5 2.5 0 0 1 2.5 2.5v10.5a2.5 2.5 0 0 1-2.5 2.5h-13a2.5 2.5 0 0 1-2.5-2.5v-10.5a2.5 2.5 0 0 1 2.5-2.5ZM3 10h18M8 3v4M16 3v4',
  solid:
    'M13.75 13.5h3a0.75 0.75 0 0 1 0.75 0.75v2.25a0.75 0.75 0 0 1-0.75 0.75h-3a0.75 0.75 0 0 1-0.75-0.75v-2.25a0.75 0.75 0 0 1 0.75-0.75Z',
});
