/*
 * Interlocks two open chain links, each the other's half-turn about (12, 12).
 */
import { createIcon } from './createIcon';

export const HyperLink2 = createIcon('HyperLink2', {
  lines:
    'M10 14a4 4 0 0 0 5.65 0l3.7-3.7a4 4 0 0 0-5.65-5.65L12.25 6.1M14 10a4 4 0 0 0-5.65 0l-3.7 3.7a4 4 0 0 0 5.65 5.65l1.45-1.45',
});
