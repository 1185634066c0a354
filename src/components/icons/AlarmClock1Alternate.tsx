import { createIcon } from './createIcon';

export const AlarmClock1Alternate = createIcon('AlarmClock1Alternate', {
  lines:
    'M12 4.25a8.25 8.25 0 1 0 0 16.5a8.25 8.25 0 0 0 0-16.5ZM12 7.75V12.5h4M4.5 2.75L2.5 4.75M19.5 2.75l2 2',
});
