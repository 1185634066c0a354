import { createIcon } from './createIcon';

export const ToolsWrenchHold = createIcon('ToolsWrenchHold', {
  lines:
    'M15.59 3.62L13.83 5.38L12.56 4.11L14.32 2.35A2.86 2.86 0 0 0 10.39 5.97L6.94 9.42A1.12 1.12 0 0 0 8.52 11L11.97 7.55A2.86 2.86 0 0 0 15.59 3.62ZM2.5 15.5h2.3l3.2-1.7h4.2a1.6 1.6 0 0 1 0 3.2H9.5M13.5 16.6l5.3-2.4a1.6 1.6 0 0 1 1.5 2.8L14.5 20.5H7.8L5 19.7H2.5',
});
