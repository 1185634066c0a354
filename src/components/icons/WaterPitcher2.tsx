import { createIcon } from './createIcon';

export const WaterPitcher2 = createIcon('WaterPitcher2', {
  lines:
    'M5 3.5h11.5v3l-0.5 1l0.9 11.4A1.5 1.5 0 0 1 15.4 20.5H8.1a1.5 1.5 0 0 1-1.5-1.6L7.5 7ZM16.2 9h1.3a2.5 2.5 0 0 1 2.5 2.5v1.5a3 3 0 0 1-3.4 3M7.2 12c1.6-1 3-1 4.5 0s3 1 4.6 0',
});
