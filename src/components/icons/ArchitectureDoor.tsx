import { createIcon } from './createIcon';

export const ArchitectureDoor = createIcon('ArchitectureDoor', {
  lines: 'M5.5 21V4.5A1.5 1.5 0 0 1 7 3h10a1.5 1.5 0 0 1 1.5 1.5V21M2.75 21h18.5',
  solid: 'M15 11.05a1.2 1.2 0 1 0 0 2.4a1.2 1.2 0 0 0 0-2.4Z',
});
