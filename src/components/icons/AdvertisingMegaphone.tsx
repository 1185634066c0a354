import { createIcon } from './createIcon';

export const AdvertisingMegaphone = createIcon('AdvertisingMegaphone', {
  areas: 'M4.5 9.5H8L17 5v14L8 14.5H4.5a1.5 1.5 0 0 1-1.5-1.5v-2a1.5 1.5 0 0 1 1.5-1.5Z',
  lines: 'M20.5 10v4M7 14.5l1.25 6h3.5l-1-4.5',
});
