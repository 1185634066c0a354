/*
 * Cuts the receipt's lower edge into a zigzag between y 19.5 and 21, beneath a dollar sign centred
 * at x 12.
 */
import { createIcon } from './createIcon';

export const ReceiptDollar = createIcon('ReceiptDollar', {
  lines:
    'M5 21V4.5A1.5 1.5 0 0 1 6.5 3h11A1.5 1.5 0 0 1 19 4.5V21l-2.35-1.5L14.35 21L12 19.5L9.65 21l-2.3-1.5ZM14 9.5C13.6 8.7 12.9 8.3 12 8.3c-1.2 0-2.1 0.55-2.1 1.45C9.9 11.8 14.1 10.25 14.1 12.3c0 0.9-0.9 1.4-2.1 1.4c-1 0-1.8-0.4-2.1-1.2M12 7v1.3M12 13.7V15',
});
