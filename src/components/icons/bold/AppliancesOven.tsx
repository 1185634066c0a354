import { createIcon } from '../createIcon';

export const AppliancesOven = createIcon('AppliancesOven', {
  solid:
    'M5 2h14a2 2 0 0 1 2 2v4H3V4A2 2 0 0 1 5 2ZM7 4a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM10.5 4a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM17 4a1 1 0 1 0 0 2a1 1 0 0 0 0-2ZM3 9.5h18V20a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2ZM7.5 12.5h9a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-9a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1Z',
});
