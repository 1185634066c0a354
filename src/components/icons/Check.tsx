import { createIcon } from './createIcon';

export const Check = createIcon('Check', {
  solid:
    'M3.54 13.46L8.54 18.46A1 1 0 0 0 9.97 18.45L20.47 7.7A1 1 0 0 0 19.03 6.3L9.24 16.33L4.96 12.04A1 1 0 0 0 3.54 13.46Z',
});
