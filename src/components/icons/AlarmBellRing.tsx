import { createIcon } from './createIcon';

export const AlarmBellRing = createIcon('AlarmBellRing', {
  areas: 'M12 4a5.5 5.5 0 0 0-5.5 5.5v4L4.75 17h14.5L17.5 13.5v-4A5.5 5.5 0 0 0 12 4Z',
  lines: 'M9.75 20a2.4 2.4 0 0 0 4.5 0M4.5 3.25A8 8 0 0 0 2.5 8M19.5 3.25A8 8 0 0 1 21.5 8',
});
