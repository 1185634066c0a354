import { createIcon } from './createIcon';

export const HardwareWrenchScrew = createIcon('HardwareWrenchScrew', {
  lines:
    'M14.33 9.59L11.81 12.1L10 10.29L12.51 7.77A4.08 4.08 0 0 0 6.9 12.94L1.97 17.87A1.6 1.6 0 0 0 4.23 20.13L9.16 15.2A4.08 4.08 0 0 0 14.33 9.59ZM13.5 2.75h7.5v2.5h-7.5ZM15.75 5.25v4.5l1.5 2l1.5-2v-4.5',
});
