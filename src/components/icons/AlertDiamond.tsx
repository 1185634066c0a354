import { createIcon } from './createIcon';

export const AlertDiamond = createIcon('AlertDiamond', {
  areas:
    'M10.9 3.2a1.55 1.55 0 0 1 2.2 0l7.7 7.7a1.55 1.55 0 0 1 0 2.2l-7.7 7.7a1.55 1.55 0 0 1-2.2 0l-7.7-7.7a1.55 1.55 0 0 1 0-2.2Z',
  lines: 'M12 7.75v4.75',
  solid: 'M12 14.65a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2Z',
});
