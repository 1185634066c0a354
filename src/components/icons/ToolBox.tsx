import { createIcon } from './createIcon';

export const ToolBox = createIcon('ToolBox', {
  solid:
    'M9 3h6a2 2 0 0 1 2 2v1.5h2.5A2 2 0 0 1 21.5 8.5v4h-19v-4a2 2 0 0 1 2-2H7V5a2 2 0 0 1 2-2Zm0 2v1.5h6V5ZM2.5 14H8v1.5h2.5V14h3v1.5H16V14h5.5v5a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2Z',
});
