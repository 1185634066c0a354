/*
 * Holds disc, dot and stem in one path; the dot shows as a hole only with even-odd filling.
 */
import { createIcon } from './createIcon';

export const InformationCircle = createIcon('InformationCircle', {
  solid:
    'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20ZM12 6.5a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5ZM11 11.5A1 1 0 0 1 13 11.5L13 16.5A1 1 0 0 1 11 16.5Z',
});
