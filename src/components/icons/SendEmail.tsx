/*
 * Folds a paper plane along a line from its nose to (10.5, 13.5).
 */
import { createIcon } from './createIcon';

export const SendEmail = createIcon('SendEmail', {
  areas: 'M21 3l-6.5 18l-4-7.5L3 9.5Z',
  lines: 'M21 3L10.5 13.5',
});
