import { createIcon } from './createIcon';

export const CheckCircle = createIcon('CheckCircle', {
  solid:
    'M12 2a10 10 0 1 0 0 20a10 10 0 0 0 0-20ZM7.04 13.21L10.04 16.21A1 1 0 0 0 11.51 16.15L17.01 9.65A1 1 0 0 0 15.49 8.35L10.69 14.02L8.46 11.79A1 1 0 0 0 7.04 13.21Z',
});
