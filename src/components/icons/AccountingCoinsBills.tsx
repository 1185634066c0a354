import { createIcon } from './createIcon';

export const AccountingCoinsBills = createIcon('AccountingCoinsBills', {
  lines:
    'M4 4h14a1.5 1.5 0 0 1 1.5 1.5v7a1.5 1.5 0 0 1-1.5 1.5h-14a1.5 1.5 0 0 1-1.5-1.5v-7a1.5 1.5 0 0 1 1.5-1.5ZM11 6.75a2.25 2.25 0 1 0 0 4.5a2.25 2.25 0 0 0 0-4.5ZM5.5 17.5h9.5M17 17.25a2.5 1.25 0 1 0 5 0a2.5 1.25 0 1 0-5 0v3c0 0.7 1.1 1.25 2.5 1.25S22 21 22 20.25v-3',
});
