/*
 * Sets an upright wrench beside a pointed screw, whose two slanted strokes suggest its thread.
 */
import { createIcon } from './createIcon';

export const HardwareWrenchScrew = createIcon('HardwareWrenchScrew', {
  lines:
    'M5.75 3.3V7.5h3.5V3.3a4.5 4.5 0 0 1 0 8.3v7.65a1.75 1.75 0 0 1-3.5 0V11.6a4.5 4.5 0 0 1 0-8.3ZM15 3.75h6M16.25 3.75v13.5L18 20.5l1.75-3.25V3.75M16.25 10l3.5-2M16.25 14.25l3.5-2',
});
