import { createIcon } from './createIcon';

export const Camera1 = createIcon('Camera1', {
  areas:
    'M4.5 7h3L9 4.5h6L16.5 7h3A1.5 1.5 0 0 1 21 8.5v10a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18.5v-10A1.5 1.5 0 0 1 4.5 7Z',
  lines: 'M12 9.5a3.75 3.75 0 1 0 0 7.5a3.75 3.75 0 0 0 0-7.5Z',
});
