import { createIcon } from './createIcon';

export const ArrowLeft1 = createIcon('ArrowLeft1', { lines: 'M20 12H4M11 5l-7 7l7 7' });
