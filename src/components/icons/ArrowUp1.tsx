import { createIcon } from './createIcon';

export const ArrowUp1 = createIcon('ArrowUp1', {
  solid:
    'M0.74 16.45L11.49 6.45A0.75 0.75 0 0 1 12.51 6.45L23.26 16.45A0.75 0.75 0 0 1 22.24 17.55L12 8.02L1.76 17.55A0.75 0.75 0 0 1 0.74 16.45Z',
});
