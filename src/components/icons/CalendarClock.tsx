import { createIcon } from './createIcon';

export const CalendarClock = createIcon('CalendarClock', {
  lines:
    'M21 10.5v-3A2.5 2.5 0 0 0 18.5 5h-13A2.5 2.5 0 0 0 3 7.5V18a2.5 2.5 0 0 0 2.5 2.5H11M3 10h18M8 3v4M16 3v4M17 12.75a4.25 4.25 0 1 0 0 8.5a4.25 4.25 0 0 0 0-8.5ZM17 15v2l1.25 1',
});
