import { createIcon } from './createIcon';

export const Buildings = createIcon('Buildings', {
  lines:
    'M10 20.5V5a1.5 1.5 0 0 1 1.5-1.5h7A1.5 1.5 0 0 1 20 5v15.5M10 9.5H5.5A1.5 1.5 0 0 0 4 11v9.5M2.5 20.5h19M13.5 7.5h3M13.5 11h3M7 13.5v2M15 20.5V16',
});
