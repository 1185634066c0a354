import { createIcon } from './createIcon';

export const CleaningVacuum = createIcon('CleaningVacuum', {
  lines:
    'M16 10.25a5.25 5.25 0 1 0 0 10.5a5.25 5.25 0 0 0 0-10.5ZM16 13.75a1.75 1.75 0 1 0 0 3.5a1.75 1.75 0 0 0 0-3.5ZM14.25 10.5C14 6 12.25 3.25 9.5 3.25S5.5 5.5 5.5 8v9M3 20.75L4 17h3l1 3.75Z',
});
