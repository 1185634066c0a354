import { createIcon } from './createIcon';

export const ThumbsUpDown = createIcon('ThumbsUpDown', {
  lines:
    'M5 10V4.5H2.5V10ZM5 9.25l2.5 3.5a1.5 1.5 0 0 0 1.6-1.75L8.75 9H11a1.5 1.5 0 0 0 1.45-1.9l-0.6-2.1a1.5 1.5 0 0 0-1.45-1.1H5M19 14v5.5h2.5V14ZM19 14.75l-2.5-3.5a1.5 1.5 0 0 0-1.6 1.75L15.25 15H13a1.5 1.5 0 0 0-1.45 1.9l0.6 2.1a1.5 1.5 0 0 0 1.45 1.1H19',
});
