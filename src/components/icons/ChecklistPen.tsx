import { createIcon } from './createIcon';

export const ChecklistPen = createIcon('ChecklistPen', {
  lines:
    'M18.5 10V5A1.5 1.5 0 0 0 17 3.5H5.5A1.5 1.5 0 0 0 4 5v14a1.5 1.5 0 0 0 1.5 1.5H10M7 8l1.25 1.25L10.5 7M13 8.5h2.25M7 14l1.25 1.25L10.5 13M13 20.75l0.7-2.9l5.1-5.1a1.56 1.56 0 0 1 2.2 2.2l-5.1 5.1Z',
});
