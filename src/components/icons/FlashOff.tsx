/*
 * Splits Flash1's bolt into two pieces, leaving a gap around the diagonal slash.
 */
import { createIcon } from './createIcon';

export const FlashOff = createIcon('FlashOff', {
  solid:
    'M13.5 2L9.87 6.9L16.38 13.41L19 10L13 10ZM7.35 10.32L5 13.5L10.53 13.5L10.73 13.7L9.75 22L13.79 16.76ZM2.88 4.12A0.88 0.88 0 0 1 4.12 2.88L21.12 19.88A0.88 0.88 0 0 1 19.88 21.12Z',
});
