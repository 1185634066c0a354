import { createIcon } from './createIcon';

export const Calendar = createIcon('Calendar', {
  lines:
    'M5.5 5h13a2.5 2.5 0 0 1 2.5 2.5v10.5a2.5 2.5 0 0 1-2.5 2.5h-13a2.5 2.5 0 0 1-2.5-2.5v-10.5a2.5 2.5 0 0 1 2.5-2.5ZM3 10h18M8 3v4M16 3v4',
});
