import { createIcon } from './createIcon';

export const AlertTriangle = createIcon('AlertTriangle', {
  solid:
    'M10.27 3.5a2 2 0 0 1 3.46 0l8 13.86a2 2 0 0 1-1.73 3H4a2 2 0 0 1-1.73-3ZM11 8.5A1 1 0 0 1 13 8.5L13 12.5A1 1 0 0 1 11 12.5ZM12 15a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5Z',
});
