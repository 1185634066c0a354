/*
 * Floats a six-armed snowflake above a road with a dashed centre line.
 */
import { createIcon } from './createIcon';

export const IceRoad = createIcon('IceRoad', {
  lines:
    'M12 1.9L12 9.9M15.46 3.9L8.54 7.9M15.46 7.9L8.54 3.9M8.25 12.75L4.5 21.25M15.75 12.75l3.75 8.5M12 13v1.75M12 18.25v2.5',
});
