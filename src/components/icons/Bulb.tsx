import { createIcon } from './createIcon';

export const Bulb = createIcon('Bulb', {
  areas: 'M9 17.25v-1.5a6.5 6.5 0 1 1 6 0v1.5Z',
  lines: 'M9.5 20.75h5',
});
