import { createIcon } from './createIcon';

export const AccountingCoins = createIcon('AccountingCoins', {
  lines:
    'M3 6.5a5 2.5 0 1 0 10 0a5 2.5 0 1 0-10 0v11c0 1.4 2.25 2.5 5 2.5M3 10.25c0 1.4 2.25 2.5 5 2.5M3 14c0 1.4 2.25 2.5 5 2.5M13 6.5v3M11 13a5 2.5 0 1 0 10 0a5 2.5 0 1 0-10 0v4.75c0 1.4 2.25 2.5 5 2.5s5-1.1 5-2.5V13',
});
