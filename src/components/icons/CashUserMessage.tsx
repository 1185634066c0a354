import { createIcon } from './createIcon';

export const CashUserMessage = createIcon('CashUserMessage', {
  lines:
    'M7.5 9.5a2.75 2.75 0 1 0 0 5.5a2.75 2.75 0 0 0 0-5.5ZM2.5 21a5 5 0 0 1 10 0M12 3h8a1.5 1.5 0 0 1 1.5 1.5v6A1.5 1.5 0 0 1 20 12h-3l-2.5 2.25V12H12a1.5 1.5 0 0 1-1.5-1.5v-6A1.5 1.5 0 0 1 12 3ZM16 5.9a1.6 1.6 0 1 0 0 3.2a1.6 1.6 0 0 0 0-3.2Z',
});
