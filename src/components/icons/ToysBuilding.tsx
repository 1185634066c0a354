import { createIcon } from './createIcon';

export const ToysBuilding = createIcon('ToysBuilding', {
  lines:
    'M8.5 5h7a1 1 0 0 1 1 1v4.5a1 1 0 0 1-1 1h-7a1 1 0 0 1-1-1v-4.5a1 1 0 0 1 1-1ZM3.5 14h7a1 1 0 0 1 1 1v4.5a1 1 0 0 1-1 1h-7a1 1 0 0 1-1-1v-4.5a1 1 0 0 1 1-1ZM13.5 14h7a1 1 0 0 1 1 1v4.5a1 1 0 0 1-1 1h-7a1 1 0 0 1-1-1v-4.5a1 1 0 0 1 1-1ZM10 5V3.25M14 5V3.25M5 14v-2M19 14v-2',
});
