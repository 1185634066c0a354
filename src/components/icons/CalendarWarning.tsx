import { createIcon } from './createIcon';

export const CalendarWarning = createIcon('CalendarWarning', {
  lines:
    'M21 10.5v-3A2.5 2.5 0 0 0 18.5 5h-13A2.5 2.5 0 0 0 3 7.5V18a2.5 2.5 0 0 0 2.5 2.5H11M3 10h18M8 3v4M16 3v4M17.25 13.5v4',
  solid: 'M17.25 19.35a1.15 1.15 0 1 0 0 2.3a1.15 1.15 0 0 0 0-2.3Z',
});
