import { createIcon } from './createIcon';

export const AlertCircle = createIcon('AlertCircle', {
  solid:
    'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20ZM11 7.5A1 1 0 0 1 13 7.5L13 12.5A1 1 0 0 1 11 12.5ZM12 15a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5Z',
});
