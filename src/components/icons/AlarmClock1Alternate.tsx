import { createIcon } from './createIcon';

export const AlarmClock1Alternate = createIcon('AlarmClock1Alternate', {
  lines:
    'M12 5.75a7.5 7.5 0 1 0 0 15a7.5 7.5 0 0 0 0-15ZM12 9.25v4.25h3.5M6.5 18.5L4.75 21M17.5 18.5L19.25 21',
  solid: 'M2.5 7.9a3.25 3.25 0 0 1 5-4.15ZM21.5 7.9a3.25 3.25 0 0 0-5-4.15Z',
});
