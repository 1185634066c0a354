/*
 * Splits a rounded frame into three courses, offsetting the middle row's joints from those above
 * and below.
 */
import { createIcon } from './createIcon';

export const ConstructionBrick = createIcon('ConstructionBrick', {
  lines:
    'M4 4.5h16a1 1 0 0 1 1 1v13a1 1 0 0 1-1 1h-16a1 1 0 0 1-1-1v-13a1 1 0 0 1 1-1ZM3 9.5h18M3 14.5h18M9 4.5v5M15 4.5v5M12 9.5v5M6.5 9.5v5M17.5 9.5v5M9 14.5v5M15 14.5v5',
});
