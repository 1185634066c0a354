import { createIcon } from './createIcon';

export const ToolsWrench = createIcon('ToolsWrench', {
  areas:
    'M20.16 6.11L17.01 9.25L14.75 6.99L17.89 3.84A5.1 5.1 0 0 0 10.87 10.3L4.71 16.46A2 2 0 0 0 7.54 19.29L13.7 13.13A5.1 5.1 0 0 0 20.16 6.11Z',
});
