import { createIcon } from './createIcon';

export const CalendarEdit1 = createIcon('CalendarEdit1', {
  lines:
    'M21 10.5v-3A2.5 2.5 0 0 0 18.5 5h-13A2.5 2.5 0 0 0 3 7.5V18a2.5 2.5 0 0 0 2.5 2.5H11M3 10h18M8 3v4M16 3v4M13 20.75l0.7-2.9l5.1-5.1a1.56 1.56 0 0 1 2.2 2.2l-5.1 5.1Z',
});
