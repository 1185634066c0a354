/*
 * Places a two-handled pot between steam strokes above and flame strokes below.
 */
import { createIcon } from './createIcon';

export const StoveSteamerGas = createIcon('StoveSteamerGas', {
  lines:
    'M5 8.5h14v3.25a4 4 0 0 1-4 4H9a4 4 0 0 1-4-4ZM2.5 9.75H5M19 9.75h2.5M9.5 2.75v2.5M14.5 2.75v2.5M7.5 18.75v2M12 18.75v2.5M16.5 18.75v2',
});
