import { createIcon } from './createIcon';

export const AppliancesFridge = createIcon('AppliancesFridge', {
  lines:
    'M7 2.5h10a2 2 0 0 1 2 2v15a2 2 0 0 1-2 2h-10a2 2 0 0 1-2-2v-15a2 2 0 0 1 2-2ZM5 9.5h14M8.75 5.5v1.5M8.75 12.75v3',
});
