/*
 * Describes a lightning bolt as one closed area, with no separate lines.
 */
import { createIcon } from './createIcon';

export const Flash = createIcon('Flash', {
  areas: 'M13.25 2.75L5.25 13.5L10.75 13.5L9.75 21.25L18.75 10L13 10Z',
});
