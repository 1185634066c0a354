import { createIcon } from './createIcon';

export const Attachment2 = createIcon('Attachment2', {
  lines:
    'M18.75 11.25l-7.25 7.25a4.6 4.6 0 0 1-6.5-6.5l7.75-7.75a3.1 3.1 0 0 1 4.4 4.4l-7.5 7.5a1.55 1.55 0 0 1-2.2-2.2l6.8-6.8',
});
