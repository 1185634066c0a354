import { createIcon } from './createIcon';

export const Armchair1 = createIcon('Armchair1', {
  lines:
    'M6.75 10.75V6.5a3 3 0 0 1 3-3h4.5a3 3 0 0 1 3 3v4.25M3.5 12.5a1.88 1.88 0 0 1 3.75 0V15h9.5v-2.5a1.88 1.88 0 0 1 3.75 0V17a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 17ZM6.5 18.5v2M17.5 18.5v2',
});
