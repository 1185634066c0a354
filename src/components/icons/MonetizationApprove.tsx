/*
 * Leaves the coin's circle open at the lower right for a check mark, with the dollar sign centred
 * at x 10.25.
 */
import { createIcon } from './createIcon';

export const MonetizationApprove = createIcon('MonetizationApprove', {
  lines:
    'M18 11.5A7.75 7.75 0 1 0 11.25 18.2M14 18.25l2.25 2.25l4.75-5M12.15 9.07C11.77 8.32 11.11 7.94 10.25 7.94c-1.14 0-1.99 0.52-1.99 1.38C8.26 11.26 12.24 9.79 12.24 11.73c0 0.85-0.85 1.33-1.99 1.33c-0.95 0-1.71-0.38-1.99-1.14M10.25 6.7v1.23M10.25 13.06V14.3',
});
