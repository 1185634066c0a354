import { createIcon } from './createIcon';

export const BusinessCrossroad = createIcon('BusinessCrossroad', {
  lines: 'M7 4.5h10.5L20 6.75L17.5 9H7ZM17 12H6.5L4 14.25l2.5 2.25H17ZM12 2v2.5M12 9v3M12 16.5v5',
});
