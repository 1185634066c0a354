import { createIcon } from '../createIcon';

export const ToiletSeat = createIcon('ToiletSeat', {
  solid:
    'M6.5 2h3A1.5 1.5 0 0 1 11 3.5V9.5H5V3.5A1.5 1.5 0 0 1 6.5 2ZM3.5 11h17.25c0 3.75-2 6.5-5 7.5L16.5 22h-9l0.6-3.8C5.25 17 3.5 14.5 3.5 11Z',
});
