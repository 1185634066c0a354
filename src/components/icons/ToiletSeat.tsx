import { createIcon } from './createIcon';

export const ToiletSeat = createIcon('ToiletSeat', {
  lines:
    'M5.5 11.5v-7A1.5 1.5 0 0 1 7 3h2a1.5 1.5 0 0 1 1.5 1.5v7M4 11.5h16.25c0 3.5-2.25 5.75-5.25 6.25L15.75 21H8l0.5-3.5c-2.5-1-4.5-3-4.5-6Z',
});
