import { createIcon } from '../createIcon';

export const RatingStar = createIcon('RatingStar', {
  solid:
    'M11.53 2.98Q12 1.9 12.47 2.98L14.94 8.65L21.1 9.25Q22.27 9.36 21.39 10.14L16.76 14.25L18.09 20.29Q18.35 21.44 17.33 20.84L12 17.7L6.67 20.84Q5.65 21.44 5.91 20.29L7.24 14.25L2.61 10.14Q1.73 9.36 2.9 9.25L9.06 8.65Z',
});
