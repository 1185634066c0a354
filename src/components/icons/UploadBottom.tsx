import { createIcon } from './createIcon';

export const UploadBottom = createIcon('UploadBottom', {
  lines: 'M12 16V3.5M7.5 8L12 3.5L16.5 8M3.5 15.5V19A1.5 1.5 0 0 0 5 20.5h14a1.5 1.5 0 0 0 1.5-1.5v-3.5',
});
