import { createIcon } from './createIcon';

export const AlarmBell = createIcon('AlarmBell', {
  areas: 'M12 3.25a6 6 0 0 0-6 6v4.25L4 17h16l-2-3.5V9.25a6 6 0 0 0-6-6Z',
  lines: 'M9.5 20.25a2.6 2.6 0 0 0 5 0M12 3.25V1.75',
});
