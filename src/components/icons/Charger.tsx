import { createIcon } from './createIcon';

export const Charger = createIcon('Charger', {
  areas: 'M6 7.5h12V11a6 6 0 0 1-12 0Z',
  lines: 'M9 3v4.5M15 3v4.5M12 17v4.5',
});
