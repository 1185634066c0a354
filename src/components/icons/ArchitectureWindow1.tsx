import { createIcon } from './createIcon';

export const ArchitectureWindow1 = createIcon('ArchitectureWindow1', {
  lines:
    'M6 3h12a1.5 1.5 0 0 1 1.5 1.5v12.5a1.5 1.5 0 0 1-1.5 1.5h-12a1.5 1.5 0 0 1-1.5-1.5v-12.5a1.5 1.5 0 0 1 1.5-1.5ZM12 3v15.5M4.5 10.75h15M2.75 21h18.5',
});
