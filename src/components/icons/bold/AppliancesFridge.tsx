import { createIcon } from '../createIcon';

export const AppliancesFridge = createIcon('AppliancesFridge', {
  solid:
    'M7 2h10a2 2 0 0 1 2 2v4.75H5V4A2 2 0 0 1 7 2ZM8.6 4.25h0.05a0.85 0.85 0 0 1 0.85 0.85v1.05a0.85 0.85 0 0 1-0.85 0.85h-0.05a0.85 0.85 0 0 1-0.85-0.85v-1.05a0.85 0.85 0 0 1 0.85-0.85ZM5 10.25h14V20a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2ZM8.6 12.5h0.05a0.85 0.85 0 0 1 0.85 0.85v2.3a0.85 0.85 0 0 1-0.85 0.85h-0.05a0.85 0.85 0 0 1-0.85-0.85v-2.3a0.85 0.85 0 0 1 0.85-0.85Z',
});
