import { createIcon } from './createIcon';

export const AppliancesAspirator = createIcon('AppliancesAspirator', {
  lines: 'M9 3h6v6l5.5 4.75V17h-17V13.75L9 9ZM7.5 19.75v1.5M12 19.75v1.5M16.5 19.75v1.5M3.5 13.75h17',
});
