import { createIcon } from './createIcon';

export const AISparkles = createIcon('AISparkles', {
  areas: 'M10 5l1.8 4.7L16.5 11.5l-4.7 1.8L10 18l-1.8-4.7L3.5 11.5l4.7-1.8Z',
  lines: 'M18 3v4M16 5h4M18.5 16.5v4M16.5 18.5h4',
});
