import { createIcon } from './createIcon';

export const ArrowDown1 = createIcon('ArrowDown1', {
  solid:
    'M1.31 8.22L11.31 17.72A1 1 0 0 0 12.69 17.72L22.69 8.22A1 1 0 0 0 21.31 6.78L12 15.62L2.69 6.78A1 1 0 0 0 1.31 8.22Z',
});
