import { createIcon } from './createIcon';

export const AccountingCoinsBills = createIcon('AccountingCoinsBills', {
  lines:
    'M4 3.5h16A1.5 1.5 0 0 1 21.5 5v6a1.5 1.5 0 0 1-1.5 1.5H4A1.5 1.5 0 0 1 2.5 11V5A1.5 1.5 0 0 1 4 3.5ZM12 5.75a2.25 2.25 0 1 0 0 4.5a2.25 2.25 0 0 0 0-4.5ZM4 16.25h6M4 19.75h6M13.5 17a4 1.75 0 1 0 8 0a4 1.75 0 1 0-8 0v2.75c0 1 1.8 1.75 4 1.75s4-0.75 4-1.75V17',
});
