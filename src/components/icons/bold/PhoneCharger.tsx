import { createIcon } from '../createIcon';

export const PhoneCharger = createIcon('PhoneCharger', {
  solid:
    'M8 2a1 1 0 0 1 1 1v3.5h6V3a1 1 0 1 1 2 0v3.5h1.5A0.5 0.5 0 0 1 19 7v4a7 7 0 0 1-6 6.93V21a1 1 0 1 1-2 0v-3.07A7 7 0 0 1 5 11V7a0.5 0.5 0 0 1 0.5-0.5H7V3A1 1 0 0 1 8 2Z',
});
