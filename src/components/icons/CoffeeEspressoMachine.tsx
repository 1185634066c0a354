/*
 * Outlines the housing, column, base and cup as lines, with two 0.95-radius dots at x 7 and 10.25
 * kept as solid.
 */
import { createIcon } from './createIcon';

export const CoffeeEspressoMachine = createIcon('CoffeeEspressoMachine', {
  lines:
    'M5 3h14a1.5 1.5 0 0 1 1.5 1.5v2.5a1.5 1.5 0 0 1-1.5 1.5h-14a1.5 1.5 0 0 1-1.5-1.5v-2.5a1.5 1.5 0 0 1 1.5-1.5ZM5.5 8.5v12M3.5 20.5h17M11.5 8.5v2h5v-2M10.5 13.5h7V15a3 3 0 0 1-3 3h-1a3 3 0 0 1-3-3Z',
  solid:
    'M7 4.8a0.95 0.95 0 1 0 0 1.9a0.95 0.95 0 0 0 0-1.9ZM10.25 4.8a0.95 0.95 0 1 0 0 1.9a0.95 0.95 0 0 0 0-1.9Z',
});
