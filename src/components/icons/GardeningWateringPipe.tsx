import { createIcon } from './createIcon';

export const GardeningWateringPipe = createIcon('GardeningWateringPipe', {
  lines:
    'M10.5 6a7.5 7.5 0 1 0 0 15a7.5 7.5 0 0 0 0-15ZM10.5 9.75a3.75 3.75 0 1 0 0 7.5a3.75 3.75 0 0 0 0-7.5ZM10.5 6h6a2 2 0 0 0 2-2V3M16.75 3h3.5',
  solid:
    'M21 6.55a0.95 0.95 0 1 0 0 1.9a0.95 0.95 0 0 0 0-1.9ZM18.75 9.05a0.95 0.95 0 1 0 0 1.9a0.95 0.95 0 0 0 0-1.9Z',
});
