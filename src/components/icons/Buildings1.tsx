import { createIcon } from './createIcon';

export const Buildings1 = createIcon('Buildings1', {
  lines:
    'M4 20.5V5a1.5 1.5 0 0 1 1.5-1.5h7A1.5 1.5 0 0 1 14 5v15.5M14 10h4.5A1.5 1.5 0 0 1 20 11.5v9M2.5 20.5h19M7.5 7.5h3M7.5 11h3M7.5 14.5h3M17 14v2',
});
