import { createIcon } from './createIcon';

export const ChevronRight = createIcon('ChevronRight', {
  solid:
    'M10.46 6.79L14.96 11.29A1 1 0 0 1 14.96 12.71L10.46 17.21A1 1 0 0 1 9.04 15.79L12.84 12L9.04 8.21A1 1 0 0 1 10.46 6.79Z',
});
