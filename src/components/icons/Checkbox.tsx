import { createIcon } from './createIcon';

export const Checkbox = createIcon('Checkbox', {
  solid:
    'M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3ZM7.04 13.21L10.04 16.21A1 1 0 0 0 11.51 16.15L17.01 9.65A1 1 0 0 0 15.49 8.35L10.69 14.02L8.46 11.79A1 1 0 0 0 7.04 13.21Z',
});
