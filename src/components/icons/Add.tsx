import { createIcon } from './createIcon';

export const Add = createIcon('Add', {
  solid:
    'M11 4A1 1 0 0 1 13 4L13 11L20 11A1 1 0 0 1 20 13L13 13L13 20A1 1 0 0 1 11 20L11 13L4 13A1 1 0 0 1 4 11L11 11Z',
});
