import { createIcon } from './createIcon';

export const AlarmClock = createIcon('AlarmClock', {
  lines:
    'M12 5.5a7.5 7.5 0 1 0 0 15a7.5 7.5 0 0 0 0-15ZM12 9v4l2.5 2M5.5 3.25L2.75 5.75M18.5 3.25l2.75 2.5M6.75 18.5L5 20.75M17.25 18.5L19 20.75',
});
