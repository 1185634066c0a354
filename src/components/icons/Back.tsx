import { createIcon } from './createIcon';

export const Back = createIcon('Back', { lines: 'M20 12H4M10 6l-6 6 6 6', strokeWidth: 2 });
