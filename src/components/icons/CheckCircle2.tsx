import { createIcon } from './createIcon';

export const CheckCircle2 = createIcon('CheckCircle2', {
  areas: 'M12 2.75a9.25 9.25 0 1 0 0 18.5a9.25 9.25 0 0 0 0-18.5Z',
  lines: 'M7.75 12.5l3 3l5.5-6.25',
});
