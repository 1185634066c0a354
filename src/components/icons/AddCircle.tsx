import { createIcon } from './createIcon';

export const AddCircle = createIcon('AddCircle', {
  solid:
    'M12 2a10 10 0 1 0 0 20a10 10 0 0 0 0-20ZM11 8A1 1 0 0 1 13 8L13 11L16 11A1 1 0 0 1 16 13L13 13L13 16A1 1 0 0 1 11 16L11 13L8 13A1 1 0 0 1 8 11L11 11Z',
});
