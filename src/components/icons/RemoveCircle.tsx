/*
 * Centres an 8-unit horizontal bar inside a circle of radius 9.25.
 */
import { createIcon } from './createIcon';

export const RemoveCircle = createIcon('RemoveCircle', {
  areas: 'M12 2.75a9.25 9.25 0 1 0 0 18.5a9.25 9.25 0 0 0 0-18.5Z',
  lines: 'M8 12h8',
});
