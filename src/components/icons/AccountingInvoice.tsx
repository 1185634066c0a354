import { createIcon } from './createIcon';

export const AccountingInvoice = createIcon('AccountingInvoice', {
  lines:
    'M5 21V4.5A1.5 1.5 0 0 1 6.5 3h11A1.5 1.5 0 0 1 19 4.5V21l-2.35-1.5L14.35 21L12 19.5L9.65 21l-2.3-1.5ZM8.5 7.5h7M8.5 11h7M8.5 14.5h4',
});
