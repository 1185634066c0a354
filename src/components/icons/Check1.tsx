import { createIcon } from './createIcon';

export const Check1 = createIcon('Check1', {
  solid:
    'M2.44 14.06L7.94 19.56A1.5 1.5 0 0 0 10.09 19.53L21.59 7.28A1.5 1.5 0 0 0 19.41 5.22L8.97 16.34L4.56 11.94A1.5 1.5 0 0 0 2.44 14.06Z',
});
