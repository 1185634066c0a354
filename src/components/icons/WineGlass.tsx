import { createIcon } from './createIcon';

export const WineGlass = createIcon('WineGlass', {
  lines: 'M7 3h10l0.5 5a5.52 5.52 0 0 1-11 0ZM12 13.5V21M8.25 21h7.5M6.7 7.5h10.6',
});
