import { createIcon } from './createIcon';

export const CheckList = createIcon('CheckList', {
  lines:
    'M6.5 3.5h11A1.5 1.5 0 0 1 19 5v14a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19V5A1.5 1.5 0 0 1 6.5 3.5ZM8 8.25l1 1L10.75 7.25M13 8.25h3M8 12.25l1 1L10.75 11.25M13 12.25h3M8 16.25l1 1L10.75 15.25M13 16.25h3',
});
