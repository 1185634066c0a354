/*
 * Centres a dollar sign in a circle of radius 9.25, its vertical bar reduced to stubs above and
 * below.
 */
import { createIcon } from './createIcon';

export const CurrencyDollarCircle2 = createIcon('CurrencyDollarCircle2', {
  areas: 'M12 2.75a9.25 9.25 0 1 0 0 18.5a9.25 9.25 0 0 0 0-18.5Z',
  lines:
    'M14.5 10.12C14 9.12 13.12 8.62 12 8.62c-1.5 0-2.62 0.69-2.62 1.81C9.38 13 14.62 11.06 14.62 13.62c0 1.12-1.12 1.75-2.62 1.75c-1.25 0-2.25-0.5-2.62-1.5M12 7v1.62M12 15.38V17',
});
