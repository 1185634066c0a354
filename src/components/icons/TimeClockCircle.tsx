import { createIcon } from './createIcon';

export const TimeClockCircle = createIcon('TimeClockCircle', {
  areas: 'M12 2.75a9.25 9.25 0 1 0 0 18.5a9.25 9.25 0 0 0 0-18.5Z',
  lines: 'M12 6.75V12l3.5 2.5',
});
