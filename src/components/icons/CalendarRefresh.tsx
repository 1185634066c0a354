import { createIcon } from './createIcon';

export const CalendarRefresh = createIcon('CalendarRefresh', {
  lines:
    'M21 10.5v-3A2.5 2.5 0 0 0 18.5 5h-13A2.5 2.5 0 0 0 3 7.5V18a2.5 2.5 0 0 0 2.5 2.5H11M3 10h18M8 3v4M16 3v4M13.25 16.5a4 4 0 0 1 7.25-1M20.75 13v2.75H18M20.75 18.5a4 4 0 0 1-7.25 1M13.25 22v-2.75H16',
});
