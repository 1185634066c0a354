import { createIcon } from './createIcon';

export const ToolsHammer3 = createIcon('ToolsHammer3', {
  lines: 'M5 4h9c3 0 5 1.25 6.25 3.75h-4.75V9.5H5ZM8.5 9.5h3.75V20a1 1 0 0 1-1 1H9.5a1 1 0 0 1-1-1Z',
});
