/*
 * Fits head and shoulders inside a radius 9 circle, whose edge the shoulder arc meets.
 */
import { createIcon } from './createIcon';

export const SingleNeutralProfilePicture = createIcon('SingleNeutralProfilePicture', {
  lines: 'M12 3a9 9 0 1 0 0 18a9 9 0 0 0 0-18ZM12 6.75a3 3 0 1 0 0 6a3 3 0 0 0 0-6ZM6 18.7a7 7 0 0 1 12 0',
});
