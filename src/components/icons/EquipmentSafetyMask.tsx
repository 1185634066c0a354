/*
 * Tapers a face mask below y 12.5 towards the chin, with a rounded panel and short stroke inside.
 */
import { createIcon } from './createIcon';

export const EquipmentSafetyMask = createIcon('EquipmentSafetyMask', {
  lines:
    'M5 4.75c4-2 10-2 14 0v7.75c0 4-2 7-4.5 8.5h-5C7 19.5 5 16.5 5 12.5ZM9 8h6a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-6a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1ZM10 16.5h4',
});
