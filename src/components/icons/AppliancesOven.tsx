import { createIcon } from './createIcon';

export const AppliancesOven = createIcon('AppliancesOven', {
  lines:
    'M5.5 3h13a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2ZM3.5 8.5h17M8 11.5h8a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-8a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1Z',
  solid:
    'M7 4.75a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM10.5 4.75a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM17 4.75a1 1 0 1 0 0 2a1 1 0 0 0 0-2Z',
});
