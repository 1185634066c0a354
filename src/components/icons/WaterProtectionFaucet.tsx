import { createIcon } from './createIcon';

export const WaterProtectionFaucet = createIcon('WaterProtectionFaucet', {
  lines: 'M3 8.5h8.5a6 6 0 0 1 6 6v1.25h-4V14.5a2 2 0 0 0-2-2H3ZM7.75 8.5V4.75M4.75 4.5h6M3 7v7',
  solid: 'M15.5 18c1 1.25 1.5 1.9 1.5 2.6a1.5 1.5 0 0 1-3 0c0-0.7 0.5-1.35 1.5-2.6Z',
});
