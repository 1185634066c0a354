import { createIcon } from './createIcon';

export const AppWindowQuestion = createIcon('AppWindowQuestion', {
  lines:
    'M5 4h14a2 2 0 0 1 2 2v12.5a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-12.5a2 2 0 0 1 2-2ZM3 8.5h18M10.2 11.95A1.8 1.8 0 1 1 12.82 13.55C12.3 13.82 12 14.12 12 14.72',
  solid: 'M12 16.23a1 1 0 1 0 0 2a1 1 0 0 0 0-2Z',
});
