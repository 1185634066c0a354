/*
 * Spreads the drawing over three layers: circle as area, hook as line, dot as solid.
 */
import { createIcon } from './createIcon';

export const QuestionCircle = createIcon('QuestionCircle', {
  areas: 'M12 2.75a9.25 9.25 0 1 0 0 18.5a9.25 9.25 0 0 0 0-18.5Z',
  lines: 'M9.6 9.6A2.4 2.4 0 1 1 13.1 11.73C12.4 12.1 12 12.5 12 13.3',
  solid: 'M12 15.4a1.1 1.1 0 1 0 0 2.2a1.1 1.1 0 0 0 0-2.2Z',
});
